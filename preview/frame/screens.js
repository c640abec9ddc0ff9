// The list of all screens. The names come from the running app, and how to open each from `sampleLinks.json`.
const sampleLinks = await (await fetch('/sampleLinks.json')).json()

const list = document.getElementById('screen-list')
const filter = document.getElementById('screen-filter')

function element(tag, properties, ...children) {
  const created = Object.assign(document.createElement(tag), properties)
  created.append(...children)
  return created
}

/** The first result of `find` that is truthy, or nothing after 20 seconds. */
async function waitFor(find) {
  for (let attempt = 0; attempt < 400; attempt++) {
    const found = find()
    if (found) return found
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
}

/** The app's `phone` once it knows its screens; nothing if the app is closed before that. */
const startedPhone = (appWindow) => waitFor(() => appWindow.phone?.screens.length > 0 && appWindow.phone)

async function enterText(appWindow, text) {
  const field = await waitFor(() => appWindow.document.querySelector('input'))
  if (!field) return
  // Like a person, wait for the screen to slide in: until then it opens no other.
  await waitFor(() => !appWindow.document.querySelector('[data-testid=tap-shield]'))
  field.focus()
  appWindow.document.execCommand('insertText', false, text)
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
}

async function openScreen(name, launchAs) {
  const { query = '', as = 'adviser', via = [] } = sampleLinks[name] ?? {}
  const [firstRoute = name, textToEnter] = via
  const appWindow = await launchAs(as)
  const phone = await startedPhone(appWindow)
  phone?.openScreen(firstRoute, query.replaceAll('ORIGIN', location.origin))
  if (textToEnter) await enterText(appWindow, textToEnter)
}

function screenButton({ name, inner }, launchAs) {
  const button = element('button', { name, onclick: () => openScreen(name, launchAs) }, element('span', {}, name))
  if (inner) button.append(element('small', { title: 'Links do not open it' }, 'inner'))
  const person = sampleLinks[name]?.as
  if (person) button.append(element('small', { title: `Opens as the ${person}` }, person))
  return button
}

function applyFilter() {
  const text = filter.value.trim().toLowerCase()
  for (const button of list.children) button.hidden = !button.name.toLowerCase().includes(text)
}

/** Marks the open route, and scrolls the list to it. */
function markScreen(route) {
  list.querySelector('[aria-current]')?.removeAttribute('aria-current')
  const button = list.children.namedItem(route)
  if (!button) return
  button.setAttribute('aria-current', 'page')
  const { offsetTop: top, offsetHeight: height } = button
  list.scrollTop = Math.min(top, Math.max(list.scrollTop, top + height - list.clientHeight))
}

/** The app reports each route that it shows to analytics. */
function followRoute({ answers, calls }) {
  const reports = ['UMAnalyticsModule.onPageStart', 'UMAnalyticsModule.onPageBegin']
  for (const report of reports) answers[report] = markScreen
  markScreen(calls.findLast(({ name }) => reports.includes(name))?.args[0])
}

/** Fills the list, once, and follows the app in it. `launchAs(person)` starts the app anew, and resolves to its window. */
export async function listScreens(appWindow, launchAs) {
  const phone = await startedPhone(appWindow)
  if (!phone) return

  if (list.childElementCount === 0) {
    list.append(...phone.screens.map((screen) => screenButton(screen, launchAs)))
    applyFilter()
  }
  followRoute(phone)
}

filter.oninput = applyFilter
filter.onkeydown = ({ key }) => {
  if (key === 'Enter') list.querySelector('button:not([hidden])')?.click()
}
