import { route } from '../shell/route'
import type { MineQrcodePictureParams } from './qrcode/MineQrcodePicture'
import type { ScanParams } from './scan/Scan'

export const shareRoutes = {
  Scan: route<ScanParams>(() => import('./scan/Scan')),
  MineQrcodePage: route(() => import('./qrcode/MineQrcodePage')),
  MineQrcodePicture: route<MineQrcodePictureParams>(() => import('./qrcode/MineQrcodePicture')),
}
