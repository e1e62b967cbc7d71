import { Screen } from '../../../core/hooks/useScreen'
import { quickReplyApi } from '../../../core/messenger/quickReplyApi'
import type { ClerkCard } from '../../../core/types/card'
import { getTitleOfShare } from '../cardFacts'
import { Signature } from './Signature'

const data = { id: '7', name: '宋雨桐' } as ClerkCard

test.each([
  ['a pull', '桃子熟了', 'load'],
  ['a change of the templates', getTitleOfShare(data), 'reload'],
] as const)('when the load after %s fails, the signature is "%s"', async (_, shown, load) => {
  const asked = jest.spyOn(quickReplyApi, 'getLastSignContext')
  const signature = new Signature(new Screen(), { data, userId: 'me', onNote() {} })
  asked.mockResolvedValueOnce({ content: '桃子熟了' } as never)
  await signature.load()
  asked.mockRejectedValueOnce('网络错误')
  await signature[load]()
  expect(signature.state.content).toBe(shown)
})
