import { tellOwner } from '../checkin/news'
import type { Control } from '../core/control'
import { piece, type World } from '../core/world'
import { logo, shopPhoto } from '../pictures/address'
import { enterprises, findEnterprise } from './enterprises'

/** The demo enterprise that is taken down. */
const TAKEN_DOWN = 'M1090'

enterprises.alsoSeed(all => {
  const icons = ['honey-pot', 'honeybee', 'sunflower', 'blossom']
  const pictures = [shopPhoto(icons), shopPhoto(icons, 1)]
  all.set(TAKEN_DOWN, {
    // Its place, industry and ranks are those of a neighbour.
    ...all.get('M1025')!,
    id: 90,
    code: TAKEN_DOWN,
    userId: '2090',
    phone: '13900000090',
    status: 1,
    merchantType: 'merchant',
    hidden: 1,
    hot: 0,
    name: '杭州百花蜂业有限公司',
    shortName: '百花蜂场',
    intro: '跟着花期走的养蜂人。',
    addr: '浙江省杭州市临安区天目路20号',
    headimg: logo(icons),
    bgUrls: pictures,
    albumBg: pictures,
  })
})

const reasons = piece(() => new Map([[TAKEN_DOWN, '资质过期']]))

/** Why an enterprise is taken down; undefined while it is not. Only its staff may learn it. */
export const takedownReason = (world: World, merchantCode: string): string | undefined =>
  findEnterprise(world, merchantCode).hidden ? (reasons(world).get(merchantCode) ?? '') : undefined

export const takedownControls: Record<string, Control> = {
  /** {merchantCode, hidden, reason} */
  takedown({ merchantCode, hidden = 1, reason = '' }, world) {
    const enterprise = findEnterprise(world, merchantCode)
    enterprise.hidden = Number(hidden) ? 1 : 0
    reasons(world).set(merchantCode, String(reason))
    const takenDown = `您的企业已被平台下架${reason && `，原因：${reason}`}`
    const news = enterprise.hidden ? takenDown : '您的企业已恢复上架'
    tellOwner(world, enterprise.userId, 'merchantTips', news)
  },
}
