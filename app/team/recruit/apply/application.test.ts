import { businessSkins, faultOf, formOf, requestOf } from './application'

const user = { phone: '13800000001', headimg: 'https://example.com/a.png' }
const form = formOf({ name: '林', position: '合伙人' })

test.each([
  [{ name: '  ' }, user, '请填写名称'],
  [{ name: '名'.repeat(31) }, user, '名称长度不能超过30个字'],
  [{ name: '名'.repeat(30), position: ` ${'职'.repeat(30)} ` }, user, ''],
  [{ position: ' ' }, user, '请填写职位'],
  [{ phone: '123' }, user, '请正确填写手机号码'],
  [{}, { ...user, phone: '' }, '请填写手机号码'],
  [{}, { ...user, headimg: '' }, '请上传头像'],
])('the form %j', (change, applicant, fault) => {
  expect(faultOf({ ...form, ...change }, applicant)).toBe(fault)
})

test('only an invitation with its inviter asks for a shared partner', () => {
  const request = (parentUserId?: string) =>
    requestOf({ ...form, clerkskinUrl: '' }, user, { data: { code: 'M1' }, bNeedAudit: true, parentUserId })
  expect(request('7')).toMatchObject({ ...user, role: 0, inviteStatus: 1, status: 1, parentUserId: '7' })
  expect(request()).toMatchObject({ role: 1, inviteStatus: 2 })
  expect(request()).not.toHaveProperty('status')
})

test('the last readable list of business skins wins', () => {
  const jsonUrl = [
    '{"clerkskin":["a"]}',
    '{"clerkskin":["b"]}',
    '{"clerkskin":[]}',
    '{',
    '{"clerkskin":["c"]}',
  ]
  expect(businessSkins([{ styleValue: 'business', jsonUrl }])).toEqual(['b'])
})
