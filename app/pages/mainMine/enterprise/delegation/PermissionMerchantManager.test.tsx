import { act, screen } from '@testing-library/react-native'
import { succeeded } from '../../../../core/answer'
import { delegationCalls } from '../../../../core/calls/delegation'
import { emit } from '../../../../core/events'
import { renderScreen } from '../../../../core/hooks/renderScreen'
import { httpClient } from '../../../../core/httpClient'
import { d } from '../../../../core/state'
import ManagedMerchantSelect from './ManagedMerchantSelect'
import PermissionMerchantManager from './PermissionMerchantManager'

test('an open list of rights follows their withdrawal', async () => {
  d.user = { id: 'me' } as never
  let rights = [
    { permission: 'biz:user:merchant:permission:news:manage', permissionStr: '动态管理', status: 1 },
  ]
  const { path } = delegationCalls.biz_user_merchant_permission_list
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(url.endsWith(path) ? rights : null, '', '') as never)
  renderScreen(<PermissionMerchantManager data={{ code: 'M1' }} />)
  expect(await screen.findAllByText(/动态/)).not.toHaveLength(0)
  rights = []
  await act(async () => emit('clerkApplyAgree'))
  expect(screen.queryAllByText(/动态/)).toHaveLength(0)
  expect(screen.getByText('您已没有该企业的管理权限')).toBeTruthy()
})

test('an open list of delegated enterprises follows a withdrawal', async () => {
  d.user = { id: 'me' } as never
  const { path } = delegationCalls.biz_user_merchant_permission_list_merchant
  let enterprises = [{ code: 'M1', name: '青禾鲜果' }]
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(url.endsWith(path) ? enterprises : [], '', '') as never)
  renderScreen(<ManagedMerchantSelect />)
  expect(await screen.findByText('青禾鲜果')).toBeTruthy()
  enterprises = []
  await act(async () => emit('clerkApplyAgree'))
  expect(screen.queryByText('青禾鲜果')).toBeNull()
})
