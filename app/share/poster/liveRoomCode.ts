import { codeTarget, miniProgramCode } from '../../core/share/miniProgramCode'
import { ownCode, sharerParams } from '../../core/share/sharer'

export interface LiveRoomInvitation {
  /** The enterprise of the room. */
  merchantCode?: string
  channelCode?: string
  roomId?: string
  /** User code of the sharer. */
  clerk_code?: string
}

/** The code that opens a live room. */
export const liveRoomCode = async (room: LiveRoomInvitation): Promise<{ image: string; message: string }> => {
  const user = ownCode()
  const { merchantCode, channelCode, roomId, clerk_code } = room
  if (!user || !merchantCode || !channelCode || !clerk_code) return { image: '', message: '' }
  const record = {
    ...sharerParams(),
    user,
    channelCode,
    roomId,
    merchantCode,
    clerk_code,
    clerkCode: clerk_code,
    key: 'liveRoom',
  }
  return miniProgramCode({ ...(await codeTarget(merchantCode, 'live')), merchantCode, record })
}
