import { branchCalls } from '../../app/core/calls/branches'
import { goodsCalls } from '../../app/core/calls/goods'
import { groupCalls } from '../../app/core/calls/groups'
import { merchantHomeCalls } from '../../app/core/calls/merchantHome'
import { merchantCalls } from '../../app/core/calls/merchants'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsOnSale } from '../goods/query'

const BRANCH = 'M1005'

test('a hidden phone number reaches the staff only, and no chat', async () => {
  const { world, ask } = demoWorld()
  const branch = findEnterprise(world, BRANCH)
  const eventCode = goodsOnSale(world, { storeCode: BRANCH })[0].code
  const carriers = async (userId?: string) => {
    const records = {
      home: await ask(merchantHomeCalls, 'merchantInfoEvent', { merchantCode: BRANCH }, userId),
      enterprise: await ask(merchantCalls, 'merchantInfo', { merchantCode: BRANCH }, userId),
      goods: await ask(goodsCalls, 'getEventProductInfo', { eventCode }, userId),
      branches: await ask(branchCalls, 'branchListAll', { merchantCode: branch.mainStoreCode }, userId),
      posts: await ask(merchantCalls, 'bizUserMerchantNewPage', { merchantCode: BRANCH }, userId),
      chat: await ask(groupCalls, 'HuanXinImUserInfo', { userId: branch.userId }, userId),
    }
    return Object.entries(records).flatMap(([name, record]) =>
      JSON.stringify(record).includes(branch.phone) ? name : [],
    )
  }
  expect(await carriers('1001')).toEqual(['home', 'enterprise', 'goods', 'branches', 'posts', 'chat'])
  branch.hiddenPhone = 1
  expect(await carriers('1001')).toEqual([])
  expect(await carriers(branch.userId)).toEqual(['home', 'enterprise', 'goods', 'branches', 'posts'])
})
