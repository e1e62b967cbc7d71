import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { createRef, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page, PageFoot } from '../../../component/layout/Page'
import { LoopPager, type PagerHandle } from '../../../component/media/LoopPager'
import { w1 } from '../../../component/screenScale'
import { ShareSheetView } from '../../../component/shareModule/ShareSheetView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import type { Capturable } from '../../../core/native/types'
import { d } from '../../../core/state'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { getBatchShare } from '../../../core/utils/batchShare'
import { api } from '../api'
import { inviteLink, postersFor } from './inviteLinks'
import { POSTER_TARGETS, type PosterChannel, sharePoster } from './posterTargets'
import { RECRUIT_POSTER, RecruitPoster } from './RecruitPoster'

export interface RecruitPosterParams {
  merchantCode?: string | null
  isShowRolesStatus?: number
  /** Not read: the posters depend on `isShowRolesStatus` alone. */
  role?: number
}

/** A button that shows the next or the previous poster. */
function Arrow({ step, onPress }: { step: 1 | -1; onPress: () => void }) {
  const Icon = step > 0 ? ChevronRight : ChevronLeft
  return (
    <Press
      guard={0}
      accessibilityLabel={step > 0 ? '下一张' : '上一张'}
      onPress={onPress}
      style={[styles.arrow, step > 0 ? { right: 0 } : { left: 0 }]}
    >
      <Icon size={w1(24)} color={colors.onMain} />
    </Press>
  )
}

/** Posters with which a member of an enterprise invites partners. */
export default function TeamRecruitNormalPoster({ merchantCode, isShowRolesStatus }: RecruitPosterParams) {
  const { exitView } = useScreen()
  const pager = useRef<PagerHandle>(null)
  const [posters] = useState(() =>
    postersFor(isShowRolesStatus).map(look => ({ look, view: createRef<Capturable>() })),
  )
  const [inviter] = useState({ userCode: d.user?.code, merchantCode: merchantCode ?? undefined })
  const [merchant, setMerchant] = useState<Enterprise | null>(null)
  /** What the codes hold, by role, once the platform has stored the invitations. */
  const [links, setLinks] = useState<Record<number, string>>({})
  const [posterIndex, setPosterIndex] = useState(0)
  const [isSharing, setSharing] = useState(false)
  const [isLoading, setLoading] = useState(false)
  /** The size of the area for the posters. */
  const [area, setArea] = useState<{ width: number; height: number } | null>(null)

  const keepInvitation = async (role: number) => {
    const batchShare = getBatchShare({ userId: d.user?.id })
    const answer = await api.getBatchId({
      higherLevelCode: inviter.userCode,
      merchantCode: inviter.merchantCode,
      invite: true,
      role,
      batchShare,
      key: 'applyPartner',
    })
    setLoading(false)
    if (!answer.success) return
    const link = inviteLink({ ...inviter, role, batch: { batchShare, batchId: answer.data } })
    setLinks(now => ({ ...now, [role]: link }))
  }

  const loadEnterprise = async () => {
    if (!merchantCode) return
    const answer = await api.merchantInfo(merchantCode)
    if (answer.success) setMerchant(answer.data)
  }

  useMount(() => {
    if (merchantCode && inviter.userCode) {
      setLoading(true)
      for (const role of [SHARED_PARTNER, BUSINESS_PARTNER]) keepInvitation(role)
    }
    loadEnterprise()
  })

  const openTargets = () => {
    if (!merchant) loadEnterprise()
    setSharing(true)
  }

  const share = (channel: PosterChannel) => {
    setSharing(false)
    sharePoster(channel, posters[posterIndex].view)
  }

  const renderPosters = ({ width, height }: NonNullable<typeof area>) => {
    const scale = Math.min(1, (height - w1(24)) / RECRUIT_POSTER.height)
    const pages = posters.map(({ look, view }) => (
      <View key={look.accent} style={[styles.page, { width, height }]}>
        <View style={{ transform: [{ scale }] }}>
          <RecruitPoster
            ref={view}
            look={look}
            merchant={merchant}
            link={links[look.role] ?? inviteLink({ ...inviter, role: look.role })}
          />
        </View>
      </View>
    ))
    return (
      <View style={StyleSheet.absoluteFill}>
        <LoopPager
          ref={pager}
          width={width}
          height={height}
          pages={pages}
          every={0}
          loop={false}
          keepsAll
          onTurn={setPosterIndex}
        />
      </View>
    )
  }

  const foot = isSharing ? (
    <ShareSheetView
      header={<AppText style={type.body}>分享</AppText>}
      targets={POSTER_TARGETS}
      onChannel={share}
      onCancel={exitView}
    />
  ) : (
    <PageFoot>
      <BigButton label="分享" onPress={openTargets} />
    </PageFoot>
  )
  return (
    <Page title="邀请海报" back scroll={false} status={isLoading ? 'loading' : 'content'} foot={foot}>
      <View style={styles.area} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
        {area && renderPosters(area)}
        {([-1, 1] as const).map(
          step =>
            posters[posterIndex + step] && (
              <Arrow key={step} step={step} onPress={() => pager.current?.turn(step)} />
            ),
        )}
      </View>
    </Page>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  page: centred,
  arrow: {
    ...centred,
    position: 'absolute',
    width: w1(36),
    height: w1(54),
    borderRadius: radius.control,
    backgroundColor: colors.mask,
  },
})
