import { route } from '../shell/route'
import type { MineQrcodePictureParams } from './qrcode/MineQrcodePicture'

export const shareRoutes = {
  MineQrcodePage: route(() => import('./qrcode/MineQrcodePage')),
  MineQrcodePicture: route<MineQrcodePictureParams>(() => import('./qrcode/MineQrcodePicture')),
}
