import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { friend, poster } from '../../component/shareModule/shareTargets'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { UltimateStringName } from '../../core/utils/enterpriseLabels'
import { saveInvitation, shareToFriendFinal } from './invitationCard'
import { CHECKIN_TYPES, checkinInvitation } from './invitations'

interface Props {
  /** The inviter's promoter code. */
  recommender?: string
  /** Closes the sheet. */
  onPress?: () => void
  onPressShareSuccess?: () => void
}

const NAMES = { business: '企业', channel: '品牌厂家', ultimate: UltimateStringName }

const TARGETS = [
  ...CHECKIN_TYPES.map(kind => ({ ...poster, channel: `poster ${kind}`, label: `${NAMES[kind]}海报` })),
  ...CHECKIN_TYPES.map(kind => ({ ...friend, channel: `card ${kind}`, label: NAMES[kind] })),
]

/** Invites an enterprise to check in, with a poster or with a card in a WeChat chat. */
export function InviteCheckinSheet({ recommender, onPress, onPressShareSuccess }: Props) {
  const { latest } = useScreen()
  const share = async (channel: string) => {
    const [way, kind] = channel.split(' ')
    if (way === 'poster') return openView('ShareInvitationPoster', { type: kind })
    if (!recommender || !d.user) return
    const invitation = checkinInvitation(kind)
    const saved = await latest(saveInvitation(invitation, recommender))
    if (!saved) return
    onPress?.()
    if (await shareToFriendFinal(invitation, saved.path)) onPressShareSuccess?.()
  }
  return (
    <ShareSheetView
      floating
      columns={3}
      header={<AppText style={type.strong}>分享</AppText>}
      targets={TARGETS}
      onChannel={share}
      onCancel={() => onPress?.()}
    />
  )
}
