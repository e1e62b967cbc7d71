import { accountCalls } from '../../app/core/calls/accounts'
import { appleStandInCalls } from '../../app/core/calls/apple'
import { captchaCalls } from '../../app/core/calls/captchas'
import { certificationCalls } from '../../app/core/calls/certification'
import { loginCalls } from '../../app/core/calls/logins'
import { passwordCalls } from '../../app/core/calls/passwords'
import { pinCalls } from '../../app/core/calls/pins'
import { profileCalls } from '../../app/core/calls/profile'
import { registrationCalls } from '../../app/core/calls/registration'
import { sessionCalls } from '../../app/core/calls/session'
import { wechatStandInCalls } from '../../app/core/calls/wechat'
import { rsaEncrypt } from '../../app/core/cipher'
import { MINUTE } from '../../app/core/utils/dates'
import { serverKey } from '../core/keys'
import { demoWorld } from '../core/testing'
import { cardsOf } from '../gateway/bankCards'
import { people, personByPhone } from '../people/people'
import { deals } from '../trade/deals'
import { textMessages } from './texts'

const PHONE = '13900000099'
const sealed = (text: string) => rsaEncrypt(text, serverKey)

const start = () => {
  const { world, ask } = demoWorld()
  const send = (phone = PHONE, keyNumber = 1234) =>
    ask(captchaCalls, 'getPhoneCaptcha', { phone, keyNumber: String(keyNumber) })
  const check = (captcha: string, phone = PHONE, keyNumber = 1234) =>
    ask(captchaCalls, 'validatePhoneCaptcha', { phone, captcha, keyNumber: String(keyNumber) })
  const code = () => textMessages(world)[0].code!
  const checkPin = (userId: string) => ask(pinCalls, 'checkPin', { pin: sealed('123456') }, userId)
  return { world, ask, send, check, code, checkPin }
}

describe('a code by text message', () => {
  test('belongs to its phone and to the number of its request', async () => {
    const { send, check, code } = start()
    await send()
    expect(code()).toMatch(/^\d{6}$/)
    await expect(check(code(), '13900000098')).rejects.toThrow('验证码已失效')
    await expect(check(code(), PHONE, 1235)).rejects.toThrow('验证码错误')
    await check(code())
  })

  test('is sent once a minute and lives for five', async () => {
    const { world, send, check, code } = start()
    await send()
    await expect(send()).rejects.toThrow('请稍后再试')
    world.clock.advance(MINUTE)
    await send()
    world.clock.advance(5 * MINUTE + 1)
    await expect(check(code())).rejects.toThrow('验证码已失效')
  })

  test('stays good under the key number of a request that came too soon', async () => {
    const { send, check, code } = start()
    await send()
    await expect(send(PHONE, 1777)).rejects.toThrow('请稍后再试')
    await check(code(), PHONE, 1777)
  })

  test('can be guessed five times', async () => {
    const { send, check, code } = start()
    await send()
    const wrong = code() === '000000' ? '000001' : '000000'
    for (let i = 0; i < 5; i++) await expect(check(wrong)).rejects.toThrow('验证码错误')
    await expect(check(code())).rejects.toThrow('错误次数过多')
  })
})

describe('WeChat', () => {
  const allow = async ({ ask }: ReturnType<typeof start>, unionId: string) => {
    const { code } = await ask(wechatStandInCalls, 'authorise', { unionId, appId: 'app' })
    return { code, identity: await ask(loginCalls, 'getOpenId', { code }) }
  }
  const key = () => sealed('0123456789abcdef')

  test('its codes and identities are good once', async () => {
    const platform = start()
    const { code, identity } = await allow(platform, 'wechat-1001')
    await expect(platform.ask(loginCalls, 'getOpenId', { code })).rejects.toThrow('微信授权已失效')
    const login = () => platform.ask(loginCalls, 'miniprogramLogin', { ...identity, key: key() })
    expect((await login())?.id).toBe('1001')
    await expect(login()).rejects.toThrow('微信登录已失效')
  })

  test('nobody takes a phone number that was not proved, or that another account holds', async () => {
    const platform = start()
    const { identity } = await allow(platform, 'wechat-1003')
    const bind = (phone: string) =>
      platform.ask(loginCalls, 'miniprogramLogin', { ...identity, phone, key: key() })
    await expect(bind(PHONE)).rejects.toThrow('请先验证手机号')
    const taken = '13800000004'
    await platform.ask(captchaCalls, 'getPhoneWechatCaptcha', { phone: taken, keyNumber: '1' })
    const proof = { phone: taken, keyNumber: '1', captcha: platform.code() }
    await platform.ask(captchaCalls, 'validatePhoneWechatCaptcha', proof)
    await expect(bind(taken)).rejects.toThrow('该手机号已绑定其他账号')
  })
})

test('a sign-in with Apple is bound or used once', async () => {
  const { ask } = start()
  const identity = await ask(appleStandInCalls, 'authorise', { device: 'phone' })
  await ask(accountCalls, 'bindApple', identity, '1001')
  const login = ({ userId, code, token }: typeof identity) =>
    ask(loginCalls, 'appleLogin', {
      appleId: userId,
      authorizationCode: code,
      identityToken: token,
      key: sealed('0123456789abcdef'),
    })
  await expect(login(identity)).rejects.toThrow('Apple 登录已失效')
  const fresh = await ask(appleStandInCalls, 'authorise', { device: 'phone' })
  expect((await login(fresh))?.id).toBe('1001')
  await expect(login(fresh)).rejects.toThrow('Apple 登录已失效')
})

test('the last way into an account stays', async () => {
  const { ask, code } = start()
  await expect(ask(accountCalls, 'phoneUnbindCaptcha', {}, '1004')).rejects.toThrow('无法登录')
  await expect(ask(accountCalls, 'unbindPhone', { captcha: '' }, '1004')).rejects.toThrow('无法登录')
  await ask(accountCalls, 'phoneUnbindCaptcha', {}, '1001')
  await ask(accountCalls, 'unbindPhone', { captcha: code() }, '1001')
})

test('a login password is changed only by whoever knows the old one', async () => {
  const { world, ask } = start()
  const change = (old: string) =>
    ask(passwordCalls, 'changePassword', { oldPassword: sealed(old), newPassword: sealed('new-one') }, '1001')
  await expect(change('guess1')).rejects.toThrow('原登录密码错误')
  await change('123456')
  expect(people(world).get('1001')!.password).toBe('new-one')
})

test.each([
  ['a first pay password', undefined, '246802', 'setPin'],
  ['another pay password', '123456', '246802', 'setPin'],
  ['another login password', '123456', 'new-one', 'changePassword'],
] as const)(
  'whoever has lost the answer sets %s by sending the same again, and guesses still count',
  async (_, old, chosen, name) => {
    const { world, ask } = start()
    const person = people(world).get('1008')!
    person.pin = old ?? ''
    const from = (former?: string) => former && sealed(former)
    const set = (former: string | undefined, next: string) =>
      name === 'setPin'
        ? ask(pinCalls, name, { oldPin: from(former), newPin: sealed(next) }, '1008')
        : ask(passwordCalls, name, { oldPassword: from(former), newPassword: sealed(next) }, '1008').then(
            () => true,
          )
    for (let i = 0; i < 7; i++) expect(await set(old, chosen)).toBe(true)
    const guess = () => set(old, '135790').catch(({ message }) => message)
    for (let i = 0; i < 5; i++) expect(await guess()).not.toBe(true)
    expect(await guess()).toMatch('错误次数过多')
    expect([person.pin, person.password]).toContain(chosen)
  },
)

test('a login password that was guessed too often is locked until it is set anew', async () => {
  const { ask, code } = start()
  const phone = '13800000008'
  const key = sealed('0123456789abcdef')
  const login = (password: string, of = phone) =>
    ask(sessionCalls, 'login', { phone: of, password: sealed(password), key })
  for (const of of [phone, PHONE]) {
    for (let i = 0; i < 5; i++) await expect(login('guess1', of)).rejects.toThrow('手机号或密码错误')
    await expect(login('123456', of)).rejects.toThrow('错误次数过多')
  }
  await ask(passwordCalls, 'resetPasswordCaptcha', { phone })
  await ask(passwordCalls, 'resetPassword', { phone, captcha: code(), password: sealed('new-one') })
  expect(await login('new-one')).toHaveProperty('id', '1008')
})

test.each([
  ['buyer', '1001'],
  ['seller', '1002'],
] as const)('an order knows the new phone number of its %s, and keeps its contact', async (role, userId) => {
  const { world, ask, code, checkPin } = start()
  const { order } = [...deals(world).values()].find(
    ({ order: { user, onshelfStore } }) => user.id === '1001' && onshelfStore.userId === '1002',
  )!
  const phones = () => ({
    buyer: order.user.phone,
    seller: order.onshelfStore.userPhone,
    contact: order.phone,
  })
  const before = phones()
  const change = { phone: PHONE, keyNumber: '1' }
  await ask(accountCalls, 'phoneChangeCaptcha', change, userId)
  const send = () => ask(accountCalls, 'changePhone', { ...change, captcha: code() }, userId)
  await expect(send()).rejects.toThrow('请先验证支付密码')
  await checkPin(userId)
  await send()
  expect(phones()).toEqual({ ...before, [role]: PHONE })
})

test('the contact of goods that a buyer collects has his new phone number', async () => {
  const { world, ask, code, checkPin } = start()
  const { order } = [...deals(world).values()].find(
    ({ order: { user, addressType } }) => user.id === '1001' && addressType === 'merchant',
  )!
  order.phone = order.user.phone
  const change = { phone: PHONE, keyNumber: '1' }
  await ask(accountCalls, 'phoneChangeCaptcha', change, '1001')
  await checkPin('1001')
  await ask(accountCalls, 'changePhone', { ...change, captcha: code() }, '1001')
  expect(order.phone).toBe(PHONE)
})

test('what was guessed before a phone number had an account does not lock out its new holder', async () => {
  const { ask, send, code, checkPin } = start()
  const key = sealed('0123456789abcdef')
  const login = (phone: string, password: string) =>
    ask(sessionCalls, 'login', { phone, password: sealed(password), key })
  const [newcomers, newNumber] = [PHONE, '13900000098']
  for (const phone of [newcomers, newNumber])
    for (let i = 0; i < 5; i++) await expect(login(phone, 'hello1')).rejects.toThrow('手机号或密码错误')

  await send()
  await ask(registrationCalls, 'register', {
    phone: newcomers,
    captcha: code(),
    password: sealed('hello1'),
    key,
  })
  expect(await login(newcomers, 'hello1')).toBeTruthy()

  const change = { phone: newNumber, keyNumber: '1' }
  await ask(accountCalls, 'phoneChangeCaptcha', change, '1008')
  await checkPin('1008')
  await ask(accountCalls, 'changePhone', { ...change, captcha: code() }, '1008')
  expect(await login(newNumber, '123456')).toHaveProperty('id', '1008')
})

test('only a phone number can be locked: no other text is remembered', async () => {
  const { ask } = start()
  const phone = '1'.repeat(1000)
  const login = () =>
    ask(sessionCalls, 'login', { phone, password: sealed('guess1'), key: sealed('0123456789abcdef') })
  for (let i = 0; i < 6; i++) await expect(login()).rejects.toThrow('手机号或密码错误')
})

test('a pay password that was tried too often is locked until it is chosen anew', async () => {
  const { ask, code } = start()
  const check = (pin: string) => ask(pinCalls, 'checkPin', { pin: sealed(pin) }, '1008')
  for (let i = 0; i < 5; i++) expect(await check('000000')).toBe(false)
  await expect(check('123456')).rejects.toThrow('错误次数过多')
  await ask(passwordCalls, 'resetPayPasswordCaptcha', {}, '1008')
  await ask(passwordCalls, 'resetPayPassword', { captcha: code(), pin: sealed('654321') }, '1008')
  expect(await check('654321')).toBe(true)
})

test.each([
  ['周启明', ['周启明', '杭州青禾鲜果有限公司']],
  ['周明', ['杭州青禾鲜果有限公司']],
])('whoever certifies as %s keeps the bank accounts of %j', async (name, kept) => {
  const { world, ask } = start()
  const idCard = { name, url: '330106199001011234' }
  const answer = await ask(certificationCalls, 'certSaveIdCard', { idCard }, '1002')
  expect(cardsOf(world, '1002').map(card => card.name)).toEqual(kept)
  expect(answer).toEqual({ count: 2 - kept.length })
})

test('a nickname has 20 characters at most, but one that came from elsewhere may stay', async () => {
  const { world, ask } = start()
  const edit = (nickname: string) => ask(profileCalls, 'profileEdit', { nickname, sex: '1' }, '1008')
  await expect(edit('长'.repeat(21))).rejects.toThrow('昵称长度不能大于20字')
  people(world).get('1008')!.user.nickname = '长'.repeat(21)
  await edit('长'.repeat(21))
  await edit('长'.repeat(20))
  expect(people(world).get('1008')!.user.nickname).toHaveLength(20)
})

test.each([
  ['his phone number', PHONE, '139****0099'],
  ['a name', '小满', '小满'],
])(
  'a newcomer who gives %s as his name is known as that, without the middle of the number',
  async (...row) => {
    const { world, ask, send, code } = start()
    await send()
    const [, nickname, shown] = row
    const keys = { password: sealed('hello1'), key: sealed('0123456789abcdef') }
    await ask(registrationCalls, 'register', { phone: PHONE, captcha: code(), nickname, ...keys })
    expect(personByPhone(world, PHONE)!.user.nickname).toBe(shown)
  },
)
