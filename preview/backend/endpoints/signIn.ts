/*
 * Signs users in by text message, carrier token, WeChat or Apple, and binds a mobile number to an
 * account that lacks one. Each way first yields a proven number or an account key, then finds or
 * creates the person, and ends in admit, which starts the session. People with a number are found
 * through ownerOf, outside accounts through the accountOwners map. A new outside account joins the
 * list of people only once a number is bound.
 */
import { people, profileOf, type Person } from '../data/people'
import { accountOwners, digitCaptcha, newcomer, ownerOf, SLIDER_PROOF, SMS_CODE, wrongTries } from '../data/signIn'
import { refuse, type Caller, type Endpoints } from '../endpoint'
import { ORIGIN } from '../samples'

const MAX_TRIES = 3

interface SmsProof {
  mobile: string
  token: string
}

function provenBySms({ mobile, token }: SmsProof) {
  if (token === SMS_CODE) return mobile
  // Wrong tries are counted per number: the first two ask for another attempt, and from the third
  // on the code is declared void.
  const tries = (wrongTries().get(mobile) ?? 0) + 1
  wrongTries().set(mobile, tries)
  return tries < MAX_TRIES ? refuse(9004002, '验证码错误，请重新输入') : refuse(9004001, '验证码已失效，请重新获取')
}

const provenByCarrier = ({ token = '' }: { token?: string }) =>
  /^carrier-(1\d{10})$/.exec(token)?.[1] ?? refuse(9004003, '一键登录失败，请使用其他方式登录')

function admit(person: Person, caller: Caller) {
  caller.startSession(person)
  return { user: profileOf(person), hasMobile: person.mobile !== '' }
}

function register(person: Person) {
  people().push(person)
  return person
}

/**
 * The right side of ?? runs only for an unknown number, so a known owner is not registered twice.
 */
const signInAs = (mobile: string, caller: Caller) =>
  admit(ownerOf(mobile) ?? register(newcomer({ mobile, nickname: `用户${mobile.slice(-4)}`, weChat: null })), caller)

function signInWith(account: string, traits: Partial<Person>, caller: Caller) {
  // A person created here has no number, so admit reports hasMobile as false.
  const person = accountOwners().get(account) ?? newcomer({ ...traits, mobile: '' })
  accountOwners().set(account, person)
  return admit(person, caller)
}

/** An account that is bound to a number already in use becomes one more way in for that number's owner. */
function bind(mobile: string, caller: Caller) {
  const unbound = caller.unbound ?? refuse(9004004, '登录已过期，请重新登录')
  // For a free number the unbound person is changed in place and registered, so the accounts
  // pointing to them stay correct.
  const owner = ownerOf(mobile) ?? register(Object.assign(unbound, { mobile }))
  // For a number in use, the unbound person's accounts are pointed at its owner. Setting an
  // existing key while iterating a Map adds no entry, so the loop ends. For a free number this
  // writes back the same person.
  for (const [account, person] of accountOwners()) if (person === unbound) accountOwners().set(account, owner)
  return admit(owner, caller)
}

export const signIn: Endpoints = {
  'user/digital_captcha': () => {
    digitCaptcha().drawn++
    return { img: `${ORIGIN}/captcha/${digitCaptcha().digits}` }
  },
  'user/login_token': ({ mobile, captcha }: { mobile: string; captcha?: { token?: string } }) => {
    if (!/^1\d{10}$/.test(mobile)) refuse(9004005, '请输入正确的手机号码')
    if (![SLIDER_PROOF.token, digitCaptcha().digits].includes(captcha?.token ?? '')) refuse(9005011, '图形验证码错误')
    // A newly requested code gives the number its full tries again.
    wrongTries().delete(mobile)
    return { delay: 60 }
  },

  'user/login': (proof: SmsProof, caller) => signInAs(provenBySms(proof), caller),
  'user/bind_mobile': (proof: SmsProof, caller) => bind(provenBySms(proof), caller),
  'user/carrier_login': (proof: { token?: string }, caller) => signInAs(provenByCarrier(proof), caller),
  'user/bind_carrier_mobile': (proof: { token?: string }, caller) => bind(provenByCarrier(proof), caller),

  'user/we_chat_login': ({ code }: { code: string }, caller) => signInWith(code, { nickname: '向阳而生' }, caller),
  'user/login_by_apple': ({ userId, fullName }: { userId: string; fullName: string }, caller) =>
    signInWith(userId, { nickname: fullName || 'Apple用户', weChat: null }, caller),
}
