import type { Enterprise } from '../../app/core/types/enterprise'
import type { EstateAttachment } from '../../app/core/types/source'
import { goodsPhoto } from '../pictures/address'

/** The project behind the demo estate that agents can sell. It lies where its developer is. */
export const demoEstate = ({ addr, lat, lng }: Enterprise, icons: string[]): EstateAttachment => ({
  panoramicUrl: null,
  coverImg: goodsPhoto(icons, 0),
  address: addr,
  lat: String(lat),
  lng: String(lng),
  estateUnitInfos: [
    { id: '1', name: '两室两厅 89㎡' },
    { id: '2', name: '三室两厅 112㎡' },
  ],
  estateSurroundingInfos: [{ title: '交通,学校,医院,购物' }],
})
