import ChevronLeft from 'lucide-react-native/icons/chevron-left'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page, PageFoot } from '../../../component/layout/Page'
import { LoopPager, type PagerHandle } from '../../../component/media/LoopPager'
import { w1 } from '../../../component/screenScale'
import { ShareSheetView } from '../../../component/shareModule/ShareSheetView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { d } from '../../../core/state'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { getBatchShare } from '../../../core/utils/batchShare'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { inviteLink, postersFor } from './inviteLinks'
import { POSTER_TARGETS, type PosterChannel, sharePoster } from './posterTargets'
import { RECRUIT_POSTER, RecruitPoster } from './RecruitPoster'

export interface RecruitPosterParams {
  merchantCode?: string | null
  isShowRolesStatus?: number
  /** What the opener had in mind; the posters depend on `isShowRolesStatus` alone. */
  role?: number
}

interface State {
  merchantData: Enterprise | null
  /** By role, once the platform has kept the invitation. */
  links: Record<number, string>
  posterIndex: number
  shareStatus: boolean
  isLoading: boolean
  /** The room that the posters have. */
  area: { width: number; height: number } | null
}

/** Posters with which a member of an enterprise invites partners. */
export default class TeamRecruitNormalPoster extends BaseScreen<RecruitPosterParams, State> {
  private pager = createRef<PagerHandle>()
  private posters = postersFor(this.params.isShowRolesStatus).map(look => ({ look, view: createRef<View>() }))
  private inviter = { userCode: d.user?.code, merchantCode: this.params.merchantCode ?? undefined }

  state: State = {
    merchantData: null,
    links: {},
    posterIndex: 0,
    shareStatus: false,
    isLoading: false,
    area: null,
  }

  async componentDidMount() {
    const { userCode, merchantCode } = this.inviter
    if (!merchantCode) return
    if (userCode) {
      this.setState({ isLoading: true })
      for (const role of [SHARED_PARTNER, BUSINESS_PARTNER]) this.keepInvitation(role)
    }
    const answer = await api.merchantInfo(merchantCode)
    if (answer.success) this.setState({ merchantData: answer.data })
  }

  private async keepInvitation(role: number) {
    const { userCode: higherLevelCode, merchantCode } = this.inviter
    const batchShare = getBatchShare({ userId: d.user?.id })
    const answer = await api.getBatchId({
      higherLevelCode,
      merchantCode,
      invite: true,
      role,
      batchShare,
      key: 'applyPartner',
    })
    this.setState({ isLoading: false })
    if (!answer.success) return
    const link = inviteLink({ ...this.inviter, role, batch: { batchShare, batchId: answer.data } })
    this.setState(({ links }) => ({ links: { ...links, [role]: link } }))
  }

  private share = (channel: PosterChannel) => {
    this.setState({ shareStatus: false })
    sharePoster(channel, this.posters[this.state.posterIndex].view)
  }

  private renderPosters({ width, height }: NonNullable<State['area']>) {
    const { merchantData, links } = this.state
    const scale = Math.min(1, (height - w1(24)) / RECRUIT_POSTER.height)
    const pages = this.posters.map(({ look, view }) => (
      <View key={look.accent} style={[styles.page, { width, height }]}>
        <View style={{ transform: [{ scale }] }}>
          <RecruitPoster
            ref={view}
            look={look}
            merchant={merchantData}
            link={links[look.role] ?? inviteLink({ ...this.inviter, role: look.role })}
          />
        </View>
      </View>
    ))
    return (
      <View style={StyleSheet.absoluteFill}>
        <LoopPager
          ref={this.pager}
          width={width}
          height={height}
          pages={pages}
          every={0}
          loop={false}
          keepsAll
          onTurn={posterIndex => this.setState({ posterIndex })}
        />
      </View>
    )
  }

  private renderArrow(step: 1 | -1) {
    if (!this.posters[this.state.posterIndex + step]) return null
    const Arrow = step > 0 ? ChevronRight : ChevronLeft
    return (
      <Press
        guard={0}
        accessibilityLabel={step > 0 ? '下一张' : '上一张'}
        onPress={() => this.pager.current?.turn(step)}
        style={[styles.arrow, step > 0 ? { right: 0 } : { left: 0 }]}
      >
        <Arrow size={w1(24)} color={colors.onMain} />
      </Press>
    )
  }

  renderContentView() {
    const { area, shareStatus, isLoading } = this.state
    const foot = shareStatus ? (
      <ShareSheetView
        header={<AppText style={type.body}>分享</AppText>}
        targets={POSTER_TARGETS}
        onChannel={this.share}
        onCancel={this.exitView}
      />
    ) : (
      <PageFoot>
        <BigButton label="分享" onPress={() => this.setState({ shareStatus: true })} />
      </PageFoot>
    )
    return (
      <Page
        title="邀请海报"
        back={this.getBackView()}
        scroll={false}
        status={isLoading ? 'loading' : 'content'}
        foot={foot}
      >
        <View style={styles.area} onLayout={({ nativeEvent }) => this.setState({ area: nativeEvent.layout })}>
          {area && this.renderPosters(area)}
          {this.renderArrow(-1)}
          {this.renderArrow(1)}
        </View>
      </Page>
    )
  }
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
