import { HOST, PAGES } from '../config'
import { isOwnPage, leadsTo } from './webAddress'

test.each([
  ['https://example.com/a?b=1', 'page'],
  [`${HOST}/agreement`, 'page'],
  ['http://example.com/', null],
  ['tel:4001234567', 'system'],
  ['tel:*21*139#', null],
  ['javascript:alert(1)', null],
  ['file:///sdcard/a.html', null],
  ['intent://scan/#Intent;end', null],
  ['data:text/html,hi', null],
  ['alipays://pay', null],
  ['', null],
])('%s leads to %s', (address, target) => {
  expect(leadsTo(address)).toBe(target)
})

test('the apps of payment channels open from pay pages only', () => {
  expect(leadsTo('alipays://platformapi/startapp', true)).toBe('system')
  expect(leadsTo('intent://platformapi', true)).toBeNull()
})

test('only the host of the web pages speaks to the client', () => {
  expect(isOwnPage(new URL(PAGES).origin)).toBe(true)
  expect(isOwnPage(`${PAGES}/brightloom/learningClassify?pageId=1`)).toBe(true)
  for (const origin of ['null', '', 'https://example.com', `${PAGES}.example.com`]) {
    expect(isOwnPage(origin)).toBe(false)
  }
})
