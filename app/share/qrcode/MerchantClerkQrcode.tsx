import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { NetImage } from '../../component/media/NetImage'
import { w1, w2 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { wxEnable } from '../../core/share/wxEnable'
import { d } from '../../core/state'
import type { ClerkCard } from '../../core/types/card'
import { BaseScreen } from '../../shell/BaseScreen'
import { CardFace } from './CardFace'
import { cardCode } from './cardCode'
import { ViewShareSheet } from './ViewShareSheet'

export interface MerchantClerkQrcodeParams {
  /** A card, or a record that holds one. */
  data: ClerkCard | (Pick<ClerkCard, 'id' | 'merchantCode'> & { clerk: ClerkCard })
}

interface State {
  /** Address of the code's picture. */
  image: string
}

const WINDOW = w2(375)
const SIZE = 0.6 * WINDOW

/** A business card with the code by which others exchange cards with its owner. */
export default class MerchantClerkQrcode extends BaseScreen<MerchantClerkQrcodeParams, State> {
  state: State = { image: '' }
  private code = createRef<View>()
  private sheet = createRef<ViewShareSheet>()

  private get card(): ClerkCard {
    const { data } = this.params
    return data && 'clerk' in data ? data.clerk : (data as ClerkCard)
  }

  async componentDidMount() {
    this.setState({ image: await cardCode(this.params.data!) })
  }

  private share = () => this.sheet.current?.share(this.code)

  private edit = () => this.openView('SelectCardTemplate', { data: this.card })

  private buttons(isOwn: boolean) {
    const share = <BigButton label="分享名片" type={isOwn ? 'middle' : 'supLarge'} onPress={this.share} />
    if (!isOwn) return wxEnable() && share
    return (
      <View style={styles.buttons}>
        <BigButton
          label="编辑名片"
          type="middle"
          backgroundColor={colors.surface}
          textColor={colors.main}
          onPress={this.edit}
        />
        {share}
      </View>
    )
  }

  renderContentView() {
    const { image } = this.state
    const isOwn = this.card.userId === d.user?.id
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView={isOwn ? '我的二维码名片' : 'TA的二维码名片'} />
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>
            <CardFace card={this.card} />
            <View ref={this.code} collapsable={false} style={styles.code}>
              <View style={styles.slot}>
                {Boolean(image) && <NetImage source={image} width={SIZE} height={SIZE} />}
              </View>
              <AppText style={type.title}>微信扫一扫二维码交换名片</AppText>
            </View>
          </View>
        </ScrollView>
        {this.buttons(isOwn)}
        <ViewShareSheet ref={this.sheet} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { alignItems: 'center', paddingVertical: w1(24) },
  card: {
    width: 0.9 * WINDOW,
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    ...shadow.float,
  },
  code: {
    alignItems: 'center',
    gap: w1(12),
    paddingTop: w1(8),
    paddingBottom: w1(28),
    backgroundColor: colors.surface,
  },
  slot: { width: SIZE, height: SIZE },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: w1(12) },
})
