import type { EnterpriseType } from '../../app/core/types/enterprise'
import type { CheckinOrderParams } from '../../app/core/types/fees'
import { industries, isOfficial } from '../catalogue/industries'
import type { Received } from '../core/answers'
import { sorted } from '../core/filters'
import { chosenName } from '../core/names'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { papers, papersOf, proposals } from '../enterprises/audit'
import { enterpriseOwnedBy, enterprises, type StoredEnterprise } from '../enterprises/enterprises'
import { rankedAt } from '../enterprises/ranks'
import { logo } from '../pictures/address'
import { cities } from '../places/areas'
import { metres } from '../places/distance'

const UNPAID = -1

export const industryIn = (code: unknown, type: string) => {
  const found = industries.flatMap(one => one.subs ?? []).find(one => one.code === code)
  return found && isOfficial(found.code) === (type === 'official') ? found : refuse('请选择经营行业')
}

/** A place as a caller sent it, with the nearest city. */
export const placeIn = (sent: { lat?: string; lng?: string; addr?: string }) => {
  const [lat, lng] = [Number(sent.lat), Number(sent.lng)]
  if (!lat || !lng || Math.abs(lat) > 90 || Math.abs(lng) > 180 || !sent.addr) return refuse('请定位地址')
  const [{ id }] = sorted(cities, city => metres({ lat, lng }, city))
  return { lat, lng, addr: sent.addr, merchantCityId: String(id), provinceId: String(id - (id % 10_000)) }
}

/** Checks the form of a check-in, and returns the function that stores its unpaid enterprise. */
export const application = (
  world: World,
  userId: string,
  type: string,
  form: Received<CheckinOrderParams>,
) => {
  const own = enterpriseOwnedBy(world, userId)
  if (own && own.status > 0) refuse('您已入驻，不能重复入驻', 'merchant.exists')
  const name = chosenName(world, userId, form.name?.trim() || refuse('请填写名称'), own?.name)
  const shortName = chosenName(world, userId, form.shortName ?? '', own?.shortName)
  const phone = form.phone || refuse('请填写联系电话')
  const tag = industryIn(listIn(form.tagList)?.[0], type)
  const place = placeIn(form)

  return (): StoredEnterprise => {
    const all = enterprises(world)
    const id = own?.status === UNPAID ? own.id : Math.max(...[...all.values()].map(one => one.id)) + 1
    const code = own?.status === UNPAID ? own.code : `M${20_000 + id}`
    const enterprise: StoredEnterprise = {
      id,
      code,
      userId,
      name,
      phone,
      ...place,
      shortName,
      intro: '',
      status: UNPAID,
      merchantType: type as EnterpriseType,
      tagCode: tag.code,
      tagName: tag.name,
      headimg: form.clerkHeadimg || logo(['convenience-store']),
      bgUrls: [],
      albumBg: [],
      hidden: 0,
      hiddenPhone: 0,
      hot: 0,
      isFavorites: 0,
      isLive: 0,
      isPrivate: 0,
      ...rankedAt(all.size + 1),
    }
    all.set(code, enterprise)
    papers(world).delete(code)
    proposals(world).delete(code)
    Object.assign(papersOf(world, code), {
      nature: type === 'merchant' && form.nature === '0' ? 0 : 1,
      incharge: form.incharge || form.clerkName || '',
      inchargePhone: form.inchargePhone || phone,
    })
    return enterprise
  }
}
