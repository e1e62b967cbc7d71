import { listen } from './events'
import { LONG, toast } from './toast'

test('a toast stands as long as its text takes to read, and never shorter than it is asked to', () => {
  const seconds: number[] = []
  listen('toast', ({ duration }) => seconds.push(duration! / 1000))
  toast('提交成功')
  toast('提交成功', LONG)
  toast('长'.repeat(60))
  expect(seconds).toEqual([2, 3.5, 7.2])
})
