import { route } from '../../shell/route'
import type { VideoPageParams } from './AliyunPlayView'
import type { MediaPageParams } from './MediaPageView'
import type { VideoFile } from './PlayVideoView'

export const mediaRoutes = {
  MediaPageView: route<MediaPageParams>(() => import('./MediaPageView')),
  AliyunPlayView: route<VideoPageParams>(() => import('./AliyunPlayView')),
  PlayVideoView: route<{ source: VideoFile }>(() => import('./PlayVideoView')),
}
