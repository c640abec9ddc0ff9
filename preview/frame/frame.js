// The controls drive the stand-in phone through the app's `window.phone`, and the back end through `/preview/…`.
import { listScreens } from './screens.js'
import { starts } from './starts.js'

const byId = (id) => document.getElementById(id)
const app = document.querySelector('iframe')
const { os, as } = byId('setup').elements

const phone = () => app.contentWindow?.phone
const steer = (request, body) => fetch(`/preview/${request}`, { method: 'POST', body: JSON.stringify(body) })

/** The screen turns with the phone only while the app allows it; the app can also turn it by itself. */
function turnScreen(isLandscape) {
  if (byId('phone').classList.contains('landscape') === isLandscape) return
  byId('phone').classList.toggle('landscape', isLandscape)
  fitWindow()
  phone()?.emit('orientation', isLandscape ? 'LANDSCAPE' : 'PORTRAIT')
}

function lockScreen(isLandscape) {
  byId('turn').disabled = true
  turnScreen(isLandscape)
}

/** `prepare` runs while the app is closed: a running one would write over its storage. */
async function launch({ link, prepare } = {}) {
  lockScreen(false)
  app.remove()
  await prepare?.()
  const query = new URLSearchParams({ os: os.value, ...(as.value && { as: as.value }) })
  history.replaceState(null, '', `?${query}`)
  byId('alone').href = `/app/?${query}`
  if (link) query.set('link', link)

  byId('phone').dataset.os = os.value
  byId('away').hidden = true
  app.src = `/app/?${query}`
  byId('away').before(app)
}

/** A new start, so that no open form or dialog stands in the way of the screen that is opened next. */
async function launchAs(person) {
  const isOtherPerson = as.value !== person
  as.value = person
  await launch({ prepare: isOtherPerson ? wipePhone : undefined })
  return app.contentWindow
}

function leaveApp() {
  byId('away').hidden = false
  phone().background()
}

function returnToApp() {
  if (byId('away').hidden) return
  byId('away').hidden = true
  phone().foreground()
}

function openLink(link) {
  returnToApp()
  phone().openLink(link)
}

function wipePhone() {
  localStorage.clear()
  sessionStorage.clear()
}

function storeSplash(splash) {
  const slices = JSON.parse(localStorage.getItem('persist:root') ?? '{}')
  const stored = JSON.stringify({ ...JSON.parse(slices.app ?? '{}'), splash })
  localStorage.setItem('persist:root', JSON.stringify({ ...slices, app: stored }))
}

function prepareStart({ script, signedIn, splash }) {
  if (signedIn) as.value ||= 'adviser'
  if (signedIn === false) {
    as.value = ''
    wipePhone()
  }
  if (splash) storeSplash(splash)
  return steer('answers', script)
}

function resetEverything() {
  wipePhone()
  return steer('reset')
}

function onSubmit(id, handle) {
  byId(id).onsubmit = (event) => {
    event.preventDefault()
    handle(event.target.elements.text.value, event.submitter.name)
  }
}

app.onload = () => {
  Object.assign(phone().answers, {
    'Device.exitApp': leaveApp,
    'Restart.restart': () => launch(),
    'Orientation.lockToPortrait': () => lockScreen(false),
    'Orientation.lockToLandscape': () => lockScreen(true),
    'Orientation.unlockAllOrientations': () => (byId('turn').disabled = false),
  })
  listScreens(app.contentWindow, launchAs)
}

// Switching the person also clears the phone's storage.
byId('setup').onchange = ({ target }) => launch({ prepare: target === as ? wipePhone : undefined })
byId('back').onclick = () => phone().pressBack()
byId('background').onclick = leaveApp
byId('away').onclick = returnToApp
byId('turn').onclick = () => turnScreen(!byId('phone').classList.contains('landscape'))
byId('restart').onclick = () => launch()
byId('kit').onclick = () => openLink('tesk://Kit')
byId('bridge').onclick = () => openLink(`tesk://WebView?source[uri]=${location.origin}/pages/bridge`)
byId('reset').onclick = () => launch({ prepare: resetEverything })

onSubmit('link', (link, button) => {
  if (button !== 'push') return openLink(link)
  returnToApp()
  phone().push({ routeKey: link })
})

// Simulates copying a text in another app and then returning.
onSubmit('copy', (text) => {
  leaveApp()
  phone().answers['Clipboard.getString'] = text
  returnToApp()
})

for (const [textContent, start] of Object.entries(starts)) {
  const onclick = () => launch({ prepare: () => prepareStart(start) })
  byId('starts').append(Object.assign(document.createElement('button'), { textContent, onclick }))
}

function fitWindow() {
  const [width, height] = byId('phone').classList.contains('landscape') ? [884, 420] : [420, 884]
  const scale = Math.min(1, (innerHeight - 24) / height, (innerWidth - 16) / width)
  byId('phone').style.setProperty('--scale', scale)
}
addEventListener('resize', fitWindow)
fitWindow()

const given = new URLSearchParams(location.search)
os.value = given.get('os')
as.value = given.get('as')
as.value ||= ''
launch({ link: given.get('link') })
