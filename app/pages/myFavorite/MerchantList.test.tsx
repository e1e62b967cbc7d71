import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import type { MerchantListRecord } from '../../core/types/directory'
import type { Loaded } from '../../large_list/paging'
import { MerchantList } from './MerchantList'
import { MerchantRankItem } from './MerchantRankItem'

const merchant = (id: number) => ({ id, code: `M${id}`, name: `企业${id}`, hot: 1 }) as MerchantListRecord

test('with 1,000 enterprises loaded at most 40 rows are mounted', async () => {
  const rows = Array.from({ length: 1000 }, (_, id) => merchant(id))
  render(<MerchantList query="" pagesOf={() => async () => ({ rows, last: true })} />)
  await act(async () => {})
  const height = 1000 * screen.getAllByTestId('merchant-row')[0].props.style[0].height * (112 / 104)
  const sizes = { contentSize: { height, width: 375 }, layoutMeasurement: { height: 812, width: 375 } }
  for (let step = 0; step <= 10; step++) {
    const contentOffset = { x: 0, y: ((height - 812) * step) / 10 }
    await act(async () =>
      fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset, ...sizes } }),
    )
    expect(screen.getAllByTestId('merchant-row').length).toBeLessThanOrEqual(40)
  }
  expect(screen.getByText('企业999')).toBeTruthy()
}, 60_000)

test('the late answer of an earlier query does not land', async () => {
  const answers: Record<number, (page: Loaded<MerchantListRecord>) => void> = {}
  const pagesOf = (query: number) => () =>
    new Promise<Loaded<MerchantListRecord>>(answer => {
      answers[query] = answer
    })
  render(<MerchantList query={1} pagesOf={pagesOf} />)
  screen.rerender(<MerchantList query={2} pagesOf={pagesOf} />)
  for (const query of [2, 1]) await act(async () => answers[query]({ rows: [merchant(query)], last: true }))
  expect([screen.queryByText('企业1'), screen.queryAllByText('企业2').length]).toEqual([null, 1])
})

test('a row without name and ranks goes by its owner and leaves the labels alone', () => {
  render(
    <MerchantRankItem
      data={{ ...merchant(1), name: '', userName: '林\n晓岚' }}
      rankIndex={9}
      rankType="county"
    />,
  )
  for (const text of ['林晓岚', '09', '全国排名', '全国行业排名']) expect(screen.getByText(text)).toBeTruthy()
})
