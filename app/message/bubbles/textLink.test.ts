import { splitAtLink } from './textLink'

test.each([
  ['https://a.com/x?b=1', '', 'https://a.com/x?b=1', ''],
  ['看这里 https://a.com/x 很好', '看这里 ', 'https://a.com/x', ' 很好'],
  ['地址是https://a.com/x，今晚有效', '地址是', 'https://a.com/x', '，今晚有效'],
  ['See https://a.com/x.', 'See ', 'https://a.com/x', '.'],
  [
    'http://a.com 或 https://a.com/to?url=https://b.com',
    'http://a.com 或 ',
    'https://a.com/to?url=https://b.com',
    '',
  ],
  ['http 是什么', 'http 是什么', '', ''],
  ['https://', 'https://', '', ''],
])('the link in %j', (text, ...parts) => expect(splitAtLink(text)).toEqual(parts))
