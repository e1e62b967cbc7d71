/** Milliseconds. Shorter videos are refused. */
export const SHORTEST = 5000

export interface VideoLimits {
  /** The longest video of ordinary users, and of enterprises of public affairs. */
  uptime: number
  uptimePublic: number
}

/** An enterprise may have bought longer videos; `videoTime` is in seconds. */
export const longestOf = (uptime: number, videoTime = 0): number => Math.max(uptime, videoTime * 1000)

/** Null for an accepted video, else the text for the user. It is empty for a video of unknown length. */
export const videoRefusal = (
  duration: number | undefined,
  { uptime, uptimePublic }: VideoLimits,
  isPublic: boolean,
): string | null => {
  if (!duration) return ''
  if (isPublic && duration >= uptimePublic) return `视频长度需小于${uptimePublic / 1000}秒`
  if (!isPublic && duration >= uptime) return `视频长度需小于 ${uptime / 1000} 秒`
  return duration <= SHORTEST ? '视频长度需大于5秒' : null
}
