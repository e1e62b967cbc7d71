import { Component } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { homeHeaderHeight } from '../../../component/bars/MerchantHomeHeader'
import { BackKey } from '../../../component/dialogs/BackKey'
import { HomeSharePopup } from '../../../component/dialogs/HomeSharePopup'
import { SharePanel } from '../../../component/shareModule/SharePanel'
import { open } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import { homeChannels, shareRefusal } from '../homeRules'

interface Props {
  data: Enterprise
  userId?: string | null
  hasGoods: boolean
}

interface State {
  step: 'closed' | 'chooser' | 'panel'
  simpleShare: boolean
}

/** Shares a shop's home: first the choice of its form, then the panel. */
export class ShopSharing extends Component<Props, State> {
  state: State = { step: 'closed', simpleShare: false }

  private get picture() {
    return getMerchantInfoHeadimg(this.props.data) || this.props.data.albumBg?.[0]
  }

  share = (): void => {
    if (!d.user) return open('Login')
    const refusal = shareRefusal(this.props.data, this.picture)
    if (refusal) toast(refusal)
    else this.setState({ step: 'chooser' })
  }

  private close = () => this.setState({ step: 'closed' })

  private choose = (simpleShare: boolean) => this.setState({ step: 'panel', simpleShare })

  render() {
    const { data, userId, hasGoods } = this.props
    const { step, simpleShare } = this.state
    if (step === 'closed') return null
    if (step === 'chooser') {
      return (
        <View style={styles.layer}>
          <BackKey onPress={this.close} />
          <Pressable onPress={this.close} accessibilityLabel="关闭" style={StyleSheet.absoluteFill} />
          <HomeSharePopup
            top={homeHeaderHeight()}
            onSimple={() => this.choose(true)}
            onNomal={() => this.choose(false)}
          />
        </View>
      )
    }
    // The simple form's card shows the bare logo, the regular one the drawn cover.
    return (
      <SharePanel
        isShow
        isAlone={simpleShare}
        type="merchant"
        data={data}
        titleString={data.name || '企业名称'}
        descriptionString={data.intro || '企业详情'}
        imgUrl={this.picture}
        merchantCode={data.code}
        userId={userId ?? data.userId}
        goBackKey="BusinessHomePage"
        bottomArray={homeChannels(hasGoods)}
        cancle={this.close}
      />
    )
  }
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 4 } })
