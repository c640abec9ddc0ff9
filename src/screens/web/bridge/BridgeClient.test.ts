import { createContext, runInContext } from 'node:vm'
import { createSignal } from '@/platform/timing'
import { BridgeClient } from './BridgeClient'
import { callbackOk } from './BridgeHandler'

const origin = 'https://h5.example.com'

/** Both halves, joined as a web view joins them. */
function connect({ hasChannel = true } = {}) {
  const client = new BridgeClient()
  const document = new EventTarget()
  const toPage: unknown[] = []
  const toApp: unknown[] = []
  const received: unknown[] = []
  const window = createContext({
    document,
    Event,
    hear: (value: unknown) => received.push(value),
    originalPostMessage: hasChannel,
    postMessage(text: string) {
      toApp.push(JSON.parse(text))
      client.processMessage(text, origin)
    },
  })
  const run = (script: string) => runInContext(script, window)
  run('var window = this')
  const attach = () =>
    client.init({
      injectJavaScript: run,
      postMessage(data) {
        toPage.push(JSON.parse(data))
        document.dispatchEvent(new MessageEvent('message', { data }))
      },
    })
  function load() {
    attach()
    client.onPageFinished()
  }
  return { client, run, attach, load, toPage, toApp, received }
}

test('calls wait for the web view, carry ids only for answers, and leave out empty data', () => {
  const { client, attach, toPage } = connect()
  client.callHandler('first', 0)
  client.callHandler('', '')
  client.callHandler('second', { a: 1 }, () => {})
  attach()
  attach()
  expect(toPage).toEqual([{ handlerName: 'first' }, { handlerName: 'second', data: { a: 1 }, callbackId: 'cb_1' }])
})

test('a page gets one bridge, announced before the global is set', () => {
  const { run, load, received } = connect()
  run(`document.addEventListener('RNBridgeReady', (event) => hear([typeof window.RNBridge, typeof event.bridge]))`)
  load()
  load()
  expect(received).toEqual([['undefined', 'object']])
  expect(() => run('RNBridge.init(); RNBridge.init()')).toThrow('RNBridge.init called twice')
})

test('the app’s calls wait for the page’s init, survive its faults, and are answered once', () => {
  const { client, run, load, received } = connect()
  const onAnswer = jest.fn()
  load()
  client.callHandler('unknown')
  client.sendData('to anyone')
  client.callHandler('double', 21, onAnswer)
  run(`RNBridge.registerHandler('double', (n, respond) => { hear(n); respond(n * 2); respond(0) })`)
  expect(received).toEqual([])
  run('RNBridge.init(hear)')
  expect(received).toEqual(['to anyone', 21])
  expect(onAnswer.mock.calls).toEqual([[42]])
})

test('without the channel a page’s calls wait until they are fetched', () => {
  const { client, run, load, toApp } = connect({ hasChannel: false })
  load()
  run(`RNBridge.init(); RNBridge.callHandler('a', 1, hear); RNBridge.send(2)`)
  expect(toApp).toEqual([])
  client.callHandler('fetchQueue')
  expect(toApp).toEqual([
    { handlerName: 'a', data: 1, callbackId: expect.stringMatching(/^cb_1_\d{13}$/) },
    { data: 2 },
  ])
})

const unserved = { responseId: 'x', responseData: { retCode: '0', retMsg: '无对应的handler处理方法', retData: {} } }

test.each([
  ['{"handlerName":"constructor","callbackId":"x"}', [unserved]],
  ['{"data":1,"callbackId":"x"}', [unserved]],
  ['{"handlerName":"unknown"}', []],
  ['{"handlerName":"failing","callbackId":"x"}', []],
  ['{"responseId":"cb_9"}', []],
  ['null', []],
  ['[]', []],
  ['{', []],
])('the answer to %s', (text, answers) => {
  const { client, attach, toPage } = connect()
  client.registerHandler('failing', () => JSON.parse('{'))
  attach()
  client.processMessage(text, origin)
  expect(toPage).toEqual(answers)
})

test('overlapping calls each get their own answer', async () => {
  const { client, run, load, received } = connect()
  const slow = createSignal()
  client.registerHandler('echo', (data) => (data.slow ? slow.promise.then(() => callbackOk(data)) : callbackOk(data)))
  load()
  run(`RNBridge.init()
    RNBridge.callHandler('echo', { slow: true }, (answer) => hear(['first', answer.retData]))
    RNBridge.callHandler('echo', null, (answer) => hear(['second', answer.retData]))`)
  slow.emit()
  await new Promise(setImmediate)
  expect(received).toEqual([
    ['second', {}],
    ['first', { slow: true }],
  ])
})
