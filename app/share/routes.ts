import { route } from '../core/routing/route'
import type { ChoosePosterProductParams } from './poster/ChoosePosterProduct'
import type { GoodsSetPosterParams } from './poster/GoodsSetPoster'
import type { PosterEditorParams } from './poster/PosterEditor'
import type { PosterPrintPreviewParams } from './poster/PosterPrintPreview'
import type { ShareLiveRoomPosterParams } from './poster/ShareLiveRoomPoster'
import type { SharePosterParams } from './poster/SharePoster'
import type { EnterpriseQrCodeParams } from './qrcode/EnterpriseQrCode'
import type { MerchantClerkQrcodeParams } from './qrcode/MerchantClerkQrcode'
import type { MineQrcodePictureParams } from './qrcode/MineQrcodePicture'
import type { ScanParams } from './scan/Scan'

export const shareRoutes = {
  LogisticsCodeScan: route<object, string>(() => import('./scan/LogisticsCodeScan')),
  Scan: route<ScanParams>(() => import('./scan/Scan')),
  EnterpriseQrCode: route<EnterpriseQrCodeParams>(() => import('./qrcode/EnterpriseQrCode')),
  MerchantClerkQrcode: route<MerchantClerkQrcodeParams>(() => import('./qrcode/MerchantClerkQrcode')),
  MineQrcodePage: route(() => import('./qrcode/MineQrcodePage')),
  MineQrcodePicture: route<MineQrcodePictureParams>(() => import('./qrcode/MineQrcodePicture')),
  ChoosePosterProduct: route<ChoosePosterProductParams, string>(() => import('./poster/ChoosePosterProduct')),
  GoodsSetPoster: route<GoodsSetPosterParams>(() => import('./poster/GoodsSetPoster')),
  PosterEditor: route<PosterEditorParams>(() => import('./poster/PosterEditor')),
  PosterPrintPreview: route<PosterPrintPreviewParams>(() => import('./poster/PosterPrintPreview')),
  ShareLiveRoomPoster: route<ShareLiveRoomPosterParams>(() => import('./poster/ShareLiveRoomPoster')),
  SharePoster: route<SharePosterParams>(() => import('./poster/SharePoster')),
}
