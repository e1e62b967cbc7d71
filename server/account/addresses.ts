import { addressCalls } from '../../app/core/calls/addresses'
import type { ShippingAddressRecord } from '../../app/core/types/address'
import { NO_REGION } from '../../app/core/utils/region'
import { isRealPhone } from '../../app/core/utils/texts'
import { answers } from '../core/answers'
import { once } from '../core/once'
import { refuse } from '../core/refusal'
import { table } from '../core/table'
import { piece, type World } from '../core/world'
import { cities, districts, provinces } from '../places/areas'
import { areaCode } from '../places/codes'

const seeds = table(
  ['owner', 'linkman', 'phone', 'adcode', 'address', 'isDefault'] as const,
  `
  1001 | 林晓岚 | 13800000001 | 330106 | 文三路168号翠庭花园3幢1202室 | 1
  1001 | 林晓岚（公司） | 13800000001 | 330108 | 江南大道588号滨江创意谷B座9楼 | 0
  1001 | 林建国 | 13700000088 | 330102 | 望江路21号望江府7幢302室 | 0
  1002 | 周启明 | 13800000002 | 330105 | 湖墅南路86号青禾鲜果仓库 | 1
  1006 | 程一诺 | 13800000006 | 440106 | 天河路208号31楼 | 1
  1008 | 许知远 | 13800000008 | 510107 | 天府三街199号桂溪雅居5幢804室 | 1
  1008 | 许知远（进藏） | 13800000008 | 540199 | 八廓街12号 | 0
`,
)

interface Kept extends ShippingAddressRecord {
  owner: string
}

const empty = { ...NO_REGION, linkman: '', phone: '', address: '' }

const nameOf = (areas: { code: string; name: string }[], code: string) =>
  areas.find(area => area.code === code)!.name

const seeded = ({ adcode, isDefault, ...seed }: (typeof seeds)[number], i: number): Kept => {
  const [provinceCode, cityCode, areaCodeOf] = [2, 4, 6].map(digits =>
    areaCode(adcode.slice(0, digits).padEnd(6, '0')),
  )
  return {
    ...seed,
    id: String(i + 1),
    provinceCode,
    provinceName: nameOf(provinces, provinceCode),
    cityCode,
    cityName: nameOf(cities, cityCode),
    areaCode: areaCodeOf,
    areaName: nameOf(districts, areaCodeOf),
    isDefault: Number(isDefault),
  }
}

/** Shipping addresses of everybody, the newest last. */
const addresses = piece(() => seeds.map(seeded))

const ownedBy = (world: World, owner: string) => addresses(world).filter(one => one.owner === owner)

const shown = ({ owner, ...record }: Kept): ShippingAddressRecord => record

/** The default address first, then the newest. */
const listed = (world: World, owner: string) =>
  ownedBy(world, owner)
    .reverse()
    .sort((a, b) => b.isDefault - a.isDefault)
    .map(shown)

const find = (world: World, owner: string, id = ''): Kept =>
  ownedBy(world, owner).find(one => one.id === id) ?? refuse('收货地址不存在')

export const forgetAddresses = (world: World, owner: string): void => {
  const all = addresses(world)
  for (const one of ownedBy(world, owner)) all.splice(all.indexOf(one), 1)
}

export const addressEndpoints = answers(addressCalls, {
  saveAddress: once(addresses, ({ id, isDefault, ...fields }, { world, user }) => {
    const all = addresses(world)
    const kept = id ? find(world, user.id, id) : null
    const record: Kept = {
      ...empty,
      ...fields,
      id: kept?.id ?? String(Math.max(0, ...all.map(one => Number(one.id))) + 1),
      owner: user.id,
      isDefault: Number(isDefault) === 1 ? 1 : 0,
    }
    if (!record.linkman || !record.address || !record.provinceCode) refuse('收货地址不完整')
    if (!isRealPhone(record.phone)) refuse('手机号码格式不正确')
    if (record.isDefault) for (const one of ownedBy(world, user.id)) one.isDefault = 0
    if (kept) Object.assign(kept, record)
    else all.push(record)
    return null
  }),

  addressList: (_, { world, user }) => listed(world, user.id),

  deleteAddress({ id }, { world, user }) {
    const all = addresses(world)
    all.splice(all.indexOf(find(world, user.id, id)), 1)
    return null
  },

  customer_address_default: (_, { world, user }) =>
    listed(world, user.id).find(one => one.isDefault === 1) ?? null,
})
