import { useState } from 'react'
import { Image } from 'react-native'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { merchantName } from '../../../core/merchantTypes'
import { toast } from '../../../core/toast'
import { resizeImg, resizeImgCro } from '../../../core/utils/mediaAddress'
import { api } from '../api'
import { type Crop, invitationCrop } from './invitationCrop'

interface Invitation {
  merchantCode: string
  title: string
  picture: string
}

/** A picture whose size cannot be read is resized like a large one. */
const pictureOf = async (address?: string) => {
  if (!address) return ''
  const crop = await new Promise<Crop | null>(done =>
    Image.getSize(
      address,
      (width, height) => done(invitationCrop(width, height)),
      () => done(null),
    ),
  )
  return crop ? resizeImgCro(address, crop, 'sw') : resizeImg(address, 500, 400, 'fill')
}

/** Invites partners into an enterprise. `panel` stands beside the `Page`. */
export function usePartnerInvitation() {
  const [invitation, setInvitation] = useState<Invitation | null>(null)
  const [isBusy, setBusy] = useState(false)

  const invite = async (merchantCode?: string | null) => {
    if (!merchantCode) return
    setBusy(true)
    const answer = await api.merchantInfo(merchantCode)
    const picture = answer.success ? await pictureOf(answer.data.bgUrls?.[0]) : ''
    setBusy(false)
    if (!answer.success) return toast(answer.message)
    setInvitation({ merchantCode, picture, title: `${merchantName(answer.data)}诚邀您的加入！` })
  }

  const panel = (
    <RecruitLayer
      {...invitation}
      visible={invitation !== null}
      role={3}
      onClose={() => setInvitation(null)}
    />
  )
  return { invite, isBusy, panel }
}
