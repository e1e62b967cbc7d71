import { resizeImg } from '../../core/utils/mediaAddress'
import { ScreenLayer } from '../dialogs/ScreenLayer'
import { PartnerRecruitPosterShare } from './PartnerRecruitPosterShare'

interface Props {
  visible: boolean
  onClose: () => void
  merchantCode?: string
  /** The enterprise's first background picture. */
  picture?: string
  /** 2 and 3 recruit business partners too. */
  role: number
  title?: string
}

/** `PartnerRecruitPosterShare` on its dimmed layer, which stays behind the poster's screen. It stands beside the `Page`. */
export function RecruitLayer({
  visible,
  onClose,
  merchantCode,
  picture,
  role,
  title = '诚邀您的加入',
}: Props) {
  if (!visible) return null
  return (
    <ScreenLayer onClose={onClose}>
      <PartnerRecruitPosterShare
        id={merchantCode}
        role={role}
        titleString={title}
        imgUrl={picture && resizeImg(picture, 500, 400, 'fill')}
        onPress={onClose}
      />
    </ScreenLayer>
  )
}
