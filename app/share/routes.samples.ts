import { BUYER, demoGoods, OWNER, PICTURE, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { cards, showCard } from '../../server/cards/cards'
import { openRooms } from '../../server/live/rooms'
import { people } from '../../server/people/people'
import { templateGroups } from '../../server/posters/templates'
import { codePicture } from '../../server/share/codePictures'
import type { shareRoutes } from './routes'

const poster = { merchantCode: SHOP, templateType: 'merchantEvent' }

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    MerchantClerkQrcode: {
      params: ({ world }) => ({
        data: showCard(world, [...cards(world).values()].find(card => card.merchantCode === SHOP)!),
      }),
    },
    MineQrcodePage: { user: BUYER, mode: 'SHOPPING' },
    MineQrcodePicture: { params: { image: codePicture('U1002') } },
    ChoosePosterProduct: { params: { storeCode: SHOP } },
    GoodsSetPoster: { params: poster },
    PosterEditor: { params: poster },
    PosterPrintPreview: {
      params: {
        url: PICTURE,
        previewTypeBgList: templateGroups(poster.templateType, '').filter(
          ({ groupName }) => groupName === 'hbt',
        ),
      },
    },
    ShareLiveRoomPoster: {
      params: ({ world }) => {
        const [{ id, merchantCode }] = openRooms(world)
        return { roomId: id, merchantCode, channelCode: id, clerk_code: people(world).get(OWNER)!.user.code }
      },
    },
    SharePoster: { user: BUYER, mode: 'SHOPPING', params: demo => ({ productData: demoGoods(demo) }) },
  },
} satisfies Samples<typeof shareRoutes>
