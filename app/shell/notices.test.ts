import { dialogs } from '../core/dialog'
import { askAboutChangedSources } from './notices'

test('a source whose price and stock change together asks once', () => {
  askAboutChangedSources()
  askAboutChangedSources()
  expect(dialogs().map(({ title }) => title)).toEqual(['商品货源变化'])
})
