import Images from 'lucide-react-native/icons/images'
import UserPlus from 'lucide-react-native/icons/user-plus'
import UserRoundCog from 'lucide-react-native/icons/user-round-cog'
import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../core/types/card'
import { resizeImg } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { SharePanel, type SharePanelHandle } from './SharePanel'

interface Props {
  /** The code of the enterprise. */
  id?: string
  imgUrl?: string
  titleString?: string
  descriptionString?: string
  /** 2 and 3 recruit business partners too. */
  role?: number
  /** Closes the panel. Called when WeChat has answered. */
  onPress?: () => void
  onPressShareSuccess?: () => void
}

/** Recruits partners by poster or by a card in WeChat. The parent places it at the bottom of a layer. */
export function PartnerRecruitPosterShare({
  id,
  imgUrl = '',
  titleString = '这是我的企业，请您加入！',
  descriptionString = '这是我的企业，诚邀您加入！',
  role = 3,
  onPress,
  onPressShareSuccess,
}: Props) {
  const engine = useRef<SharePanelHandle>(null)
  const [invitation, setInvitation] = useState<{ role: number } | null>(null)
  /** How often `SharePanel` has reported a success: at the hand-over to WeChat, and when WeChat confirms it. */
  const reports = useRef(0)
  useEffect(() => {
    reports.current = 0
    if (invitation) engine.current?.mainHandle()
  }, [invitation])

  const poster = (role: number) =>
    openView('TeamRecruitNormalPoster', { role, merchantCode: id, isShowRolesStatus: role + 1 })
  const invite = (role: number) => (id && imgUrl ? setInvitation({ role }) : toast('没有可分享内容！'))
  const entries = [
    { label: '事业合伙人海报', Icon: Images, role: BUSINESS_PARTNER, run: poster },
    { label: '共享合伙人海报', Icon: Images, role: SHARED_PARTNER, run: poster },
    { label: '邀请事业合伙人', Icon: UserRoundCog, role: BUSINESS_PARTNER, run: invite },
    { label: '邀请共享合伙人', Icon: UserPlus, role: SHARED_PARTNER, run: invite },
  ].filter(entry => entry.role === SHARED_PARTNER || role === 2 || role === 3)

  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.panel}>
      {entries.map(({ label, Icon, role, run }) => (
        <Press key={label} onPress={() => run(role)} style={styles.entry}>
          <View style={[styles.icon, { backgroundColor: role ? colors.warning : colors.main }]}>
            <Icon size={w1(24)} color={colors.onMain} />
          </View>
          <AppText style={type.note}>{label}</AppText>
        </Press>
      ))}
      {invitation && (
        <SharePanel
          ref={engine}
          type="invite"
          titleString={titleString}
          descriptionString={descriptionString}
          imgUrl={resizeImg(imgUrl, 500, 400, 'fill')}
          extraData={{ role: invitation.role, merchantCode: id }}
          merchantCode={id}
          userId={d.user?.id}
          onPressShareSuccess={() => ++reports.current === 2 && onPressShareSuccess?.()}
          onClose={onPress}
        />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    height: w1(150),
    flexDirection: 'row',
    alignItems: 'center',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  entry: { flex: 1, alignItems: 'center', gap: w1(10) },
  icon: { padding: w1(12), borderRadius: radius.pill },
})
