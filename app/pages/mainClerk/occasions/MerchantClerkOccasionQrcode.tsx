import { StyleSheet, View } from 'react-native'
import { companyOf } from '../../../card/detail/cardFacts'
import { AppLogo } from '../../../component/graphics/AppLogo'
import { QRCode } from '../../../component/graphics/QRCode'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { APP_NAME_STRING, minCode_sceneJoin } from '../../../core/appConstants'
import { d } from '../../../core/state'
import type { OccasionInfo } from '../../../core/types/occasion'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, ofThisUser } from '../api'
import { common } from '../parts/common'
import { GreyLine, NameText } from '../parts/marks'
import { keepMemberHeads, loadMembers } from './memberHeads'

export interface OccasionQrcodeParams {
  id?: string
  /** Name and size, until the platform has answered. */
  occasionName?: string
  personNum?: number
  /** The occasion's detail lies beneath. */
  goBackView?: boolean
}

const RETRIES = 3

/** The code that others scan to join an occasion. */
export default class MerchantClerkOccasionQrcode extends BaseScreen<
  OccasionQrcodeParams,
  { info: OccasionInfo | null; isLoading: boolean }
> {
  private retries = 0
  private cancelRetry?: () => void

  state = { info: null as OccasionInfo | null, isLoading: false }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const { id } = this.params
    if (!id) return
    this.setState({ isLoading: true })
    this.loadHeads(id)
    const answer = await this.latest(api.getOccasionInfo(id))
    if (answer) this.setState({ isLoading: false, info: answer.success ? answer.data : this.state.info })
  }

  private async loadHeads(id: string) {
    const answer = await this.latest(ofThisUser(loadMembers(id, 0, 10)), 'heads')
    if (answer?.success) return keepMemberHeads(id, answer.data ?? [])
    if (!answer || this.retries++ >= RETRIES) return
    this.cancelRetry?.()
    this.cancelRetry = this.after(1000, () => this.loadHeads(id))
  }

  private goToOccasion = () => {
    const { id, goBackView } = this.params
    if (!id) return
    if (goBackView) this.exitView()
    else this.changeView('MerchantClerkOccasionDetail', { groupId: id })
  }

  renderContentView() {
    const { id = '', occasionName = '', personNum = 0 } = this.params
    const { info, isLoading } = this.state
    const creator = info?.situation.clerk
    return (
      <Page
        title="邀请他人加入场合"
        back={this.getBackView()}
        right={this.getPressView('前往场合', this.goToOccasion)}
        status={isLoading ? 'loading' : 'content'}
        onRefresh={this.load}
      >
        <View style={[common.card, styles.card]}>
          <View style={[common.beside, styles.creator]}>
            <Portrait address={creator?.headimg} size={60} round />
            <View style={common.texts}>
              <View style={[common.line, styles.apart]}>
                <NameText>{creator?.name}</NameText>
                <GreyLine>{creator?.phone}</GreyLine>
              </View>
              <GreyLine>{creator?.position}</GreyLine>
              <GreyLine>{creator && companyOf(creator)}</GreyLine>
            </View>
          </View>
          <GreyLine>邀请你加入</GreyLine>
          <AppText style={styles.name}>{info?.situation.groupName ?? occasionName}</AppText>
          <GreyLine>{`场合人数: ${info?.count ?? personNum}`}</GreyLine>
          <View testID="occasion-code" style={styles.code}>
            <QRCode value={`${minCode_sceneJoin}?user=${d.user?.code ?? ''}&id=${id}`} size={w1(225)} />
            <View style={styles.centre}>
              {creator ? <Portrait address={creator.headimg} size={46} round /> : <AppLogo size={w1(46)} />}
            </View>
          </View>
          <GreyLine>{`微信或${APP_NAME_STRING}App扫一扫加入场合`}</GreyLine>
        </View>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: w1(6), padding: w1(20) },
  creator: {
    alignSelf: 'stretch',
    marginBottom: w1(14),
    paddingBottom: w1(20),
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  apart: { justifyContent: 'space-between' },
  name: { ...type.heading, fontSize: 22, lineHeight: 30, textAlign: 'center' },
  code: { alignItems: 'center', justifyContent: 'center', padding: w1(16) },
  centre: { position: 'absolute' },
})
