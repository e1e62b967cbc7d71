import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { emit } from '../../../core/events'
import { advertApi } from '../api'
import TeamRecruitSquare from './TeamRecruitSquare'

jest.mock('../../../core/service', () => {
  const list = jest.fn(async () => ({ success: true, data: [{ id: '1' }, { id: '2' }] }))
  const taskTagList = async () => ({
    success: true,
    data: { subs: [{ code: 'official' }, { code: 'food' }] },
  })
  return { service: () => ({ biz_merchant_staffing_page_list: list, taskTagList }) }
})
jest.mock('../../../component/layout/Page', () => ({ Page: () => null }))

test('the square follows searches and news, and offers no official category', async () => {
  const square = createRef<TeamRecruitSquare>()
  const asked = jest.mocked(advertApi.biz_merchant_staffing_page_list)
  const query = { skip: 0, limit: 20, filter: '', orderByType: 'desc' }
  render(<TeamRecruitSquare ref={square} />)
  await act(async () => emit('merchantNewReLoad'))
  await act(async () => emit('search'))
  expect(asked.mock.calls.slice(1)).toEqual([
    [{ ...query, orderby: 'count_desc' }],
    [{ ...query, orderBy: 'count_desc' }],
  ])
  await act(async () => emit('merchantNewDel', '1'))
  expect(square.current!.state.paging.items).toEqual([{ id: '2' }])
  expect(square.current!.state.categories.map(({ code }) => code)).toEqual(['all', 'food'])
})
