import { Actions } from './actions'
import { requestFailed } from './catalog'

test.each([
  [
    'a digit stays inside its word',
    Actions.app.isNeed1KeyLogin(true),
    { type: 'APP/IS_NEED1_KEY_LOGIN', payload: true },
  ],
  ['no argument, no payload', Actions.app.startUp(), { type: 'APP/START_UP' }],
  [
    'arguments become members',
    Actions.message.modMsgCfg('newsOpen', false),
    { type: 'MESSAGE/MOD_MSG_CFG', payload: { configType: 'newsOpen', expectStatus: false } },
  ],
  [
    'an error in place of the arguments is the payload',
    Actions.message.modMsgCfg(requestFailed),
    { type: 'MESSAGE/MOD_MSG_CFG', payload: requestFailed, error: true },
  ],
])('%s', (_, action, expected) => expect(action).toStrictEqual(expected))

test('a wrong payload does not compile', () => {
  // @ts-expect-error a key is a text
  Actions.app.skey(12)
  // @ts-expect-error there is no such switch
  Actions.message.modMsgCfg('newsOpened', true)
  // @ts-expect-error a failure has to say which of the lists it belongs to
  Actions.message.setDataList(requestFailed)
  // @ts-expect-error there is no such action
  expect(Actions.app.startUpp).toBeUndefined()
})
