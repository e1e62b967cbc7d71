/*
 * Answers the calls about a main store's branches: key figures, lists, a filtered page and
 * settings. The listing calls share shownBranches, which takes the chain from branchesOf, fits
 * each phone to the visitor and adds the map position; they differ in which branches they keep.
 * The settings calls and the push check read through settingsOf instead.
 */
import { type BranchStore, branchCalls } from '../../app/core/calls/branches'
import type { Enterprise } from '../../app/core/types/enterprise'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf, says } from '../core/filters'
import { pageOf } from '../core/paging'
import { cities } from '../places/areas'
import { chainFigures } from './chainFigures'
import { branchesOf, enterpriseOwnedBy, enterprises, findEnterprise } from './enterprises'
import { isListed } from './ranks'
import { manages } from './roles'
import { settings, settingsOf } from './settings'
import { withVisiblePhone } from './show'

/**
 * The branch's city must be in `cities`: both callers take the result apart at once and would
 * throw on undefined.
 */
const cityOf = ({ merchantCityId }: Enterprise) => cities.find(city => String(city.id) === merchantCityId)!

const showBranch = (branch: Enterprise): BranchStore => {
  // Leaves before cityOf, so a branch without a position needs no known city here.
  if (!branch.lng) return { ...branch, amapGeo: '' }
  const { name, province } = cityOf(branch)
  const center = { lat: branch.lat, lng: branch.lng }
  // The client gets this as JSON text inside the record. Province and city both carry the branch's
  // own position as their centre.
  const amapGeo = JSON.stringify({
    provincedata: { name: province, adcode: branch.provinceId, center },
    citydata: { name, adcode: branch.merchantCityId, center },
    lnglat: center,
  })
  return { ...branch, amapGeo }
}

const shownBranches = ({ world, visitor }: Context, merchantCode = ''): BranchStore[] =>
  branchesOf(world, merchantCode).map(one => showBranch(withVisiblePhone(world, one, visitor)))

const different = <T>(all: T[]) => new Set(all).size

export const branchEndpoints = answers(branchCalls, {
  branchData({ merchantCode = '' }, context) {
    const branches = shownBranches(context, merchantCode)
    // A main store without branches still gets figures, with counts of 0; another enterprise
    // without branches gets null.
    if (!branches.length && enterprises(context.world).get(merchantCode)?.merchantType !== 'mainStore')
      return null
    // Only the three counts keep to listed branches. chainFigures gets the codes of all shown
    // ones, so the sales of an unlisted branch still count.
    const listed = branches.filter(isListed)
    return {
      ...chainFigures(
        context.world,
        merchantCode,
        branches.map(one => one.code),
      ),
      branchCount: listed.length,
      provinceCount: different(listed.map(one => one.provinceId)),
      cityCount: different(listed.map(one => one.merchantCityId)),
    }
  },

  branchList: ({ merchantCode }, context) =>
    shownBranches(context, merchantCode).filter(branch => branch.status === 1),

  branchListAll: ({ merchantCode }, context) => shownBranches(context, merchantCode),

  branchPage(query, context) {
    const { merchantCode, districtType, districtCode, filter } = query
    const listed = shownBranches(context, merchantCode).filter(isListed)
    // Without a district type every listed branch passes the place test. With one, `gdProvince`
    // compares provinces and any other value compares cities.
    const found = listed.filter(branch => {
      const { code, pcode } = cityOf(branch)
      // The map's code of the area, or the platform's.
      const place = districtType === 'gdProvince' ? [branch.provinceId, pcode] : [branch.merchantCityId, code]
      return (!districtType || place.includes(districtCode)) && says(filter, branch.name, branch.addr)
    })
    return pageOf(found, query)
  },

  configValueList: ({ merchantCode, type, code }, { world }) =>
    settingsOf(settings(world), merchantCode).filter(one => isOf(type, one.type) && isOf(code, one.code)),

  configValue({ merchantCode, type, code }, { world, visitor }) {
    // A main store rules on each branch by itself: a branch that asks its main store is told its own setting.
    const own = visitor && type === 'branchStore' ? enterpriseOwnedBy(world, visitor.id) : undefined
    // In the test of closing, the owner of M1006 asks with its main store's code M1004 and reads
    // the setting of M1006. Other visitors, and other types of setting, get what is stored for the
    // code they sent.
    const holder = own?.mainStoreCode && own.mainStoreCode === merchantCode ? own.code : merchantCode
    return settingsOf(settings(world), holder).find(one => one.type === type && one.code === code) ?? null
  },

  allowPushEvent({ storeCode }, { world, user }) {
    const { code, status, merchantType } = findEnterprise(world, storeCode)
    const own = settingsOf(settings(world), code).find(one => one.code === 'branch.store.self')
    // Only a stored '0' bars a branch; without the setting it may push. Enterprises of other types
    // pass whatever is stored.
    const isAllowed = merchantType !== 'branchStore' || own?.value !== '0'
    return status === 1 && isAllowed && manages(world, user, code, 'goods')
  },
})
