import { act, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { emit } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { advertApi } from '../api'
import TeamRecruitSquare from './TeamRecruitSquare'

jest.mock('../../../core/service', () => {
  const adverts = [
    { id: '1', merchantName: '茶铺' },
    { id: '2', merchantName: '面馆' },
  ]
  const list = jest.fn(async () => ({ success: true, data: adverts }))
  const subs = [
    { code: 'official', name: '官方' },
    { code: 'food', name: '美食' },
  ]
  const taskTagList = async () => ({ success: true, data: { subs } })
  return { service: () => ({ biz_merchant_staffing_page_list: list, taskTagList }) }
})
jest.mock('../../../component/layout/Page', () => ({
  Page: ({ children }: { children: ReactNode }) => children,
}))

test('the square follows searches and news, and offers no official category', async () => {
  const asked = jest.mocked(advertApi.biz_merchant_staffing_page_list)
  const query = { skip: 0, limit: 20, filter: '', orderByType: 'desc' }
  renderScreen(<TeamRecruitSquare />)
  await act(async () => emit('merchantNewReLoad'))
  await act(async () => emit('search'))
  expect(asked.mock.calls.slice(1)).toEqual([
    [{ ...query, orderby: 'count_desc' }],
    [{ ...query, orderBy: 'count_desc' }],
  ])
  screen.getByText('茶铺')
  await act(async () => emit('merchantNewDel', '1'))
  const shown = ['茶铺', '面馆', '全部', '美食', '官方'].filter(text => screen.queryByText(text))
  expect(shown).toEqual(['面馆', '全部', '美食'])
})
