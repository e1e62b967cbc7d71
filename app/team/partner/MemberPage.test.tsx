import { act, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { teamStatisticsApi } from '../api'
import type { TeamCountRecord } from '../types'
import { MemberPage } from './MemberPage'

/** As the list under the page knows him, for another period. */
const listed = { clerk: { name: '阿木' }, bonusSum: 600 } as TeamCountRecord

test.each([
  ['have loaded', succeeded({ ...listed, bonusSum: 3200 }, '', ''), /32\.00$/],
  ['have failed to load', failed(500, '', ''), /--$/],
])('the page of a partner whose figures %s shows none of another period', async (_, answer, income) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, '', ''))
  jest.spyOn(teamStatisticsApi, 'team_count_get_info').mockResolvedValue(answer)
  renderScreen(<MemberPage data={listed} isManager />)
  await act(async () => {})
  expect(screen.getByTestId('返佣收入(元)')).toHaveTextContent(income)
})
