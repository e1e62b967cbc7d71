import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page, PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { PaperCard } from '../../../core/calls/paperCards'
import { ask } from '../../../core/dialog'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PaperPicture } from './PaperPicture'
import { takePaperCard } from './takePaperCard'
import { temporaryClerkListApi } from './temporaryClerkApi'

interface State {
  status: 'loading' | 'content'
  orderBy: 'asc' | 'desc'
}

/** The user's paper cards. */
export default class TemporaryClerkList extends BaseScreen<object, State> {
  state: State = { status: 'content', orderBy: 'desc' }
  private list = createRef<CYListHandle<PaperCard>>()

  componentDidMount() {
    this.listen('temporaryClerkAdded', () => this.setState({ orderBy: 'desc' }, this.reload))
    this.listen('editeTemporaryClerkInfoSuccess', this.reload)
  }

  private reload = () => void this.list.current?.initRequestNetworkData()

  private requestNetworkData = (index: number) =>
    temporaryClerkListApi.getTemporaryClerkList({ index, orderBy: this.state.orderBy })

  private offerDelete = (card: PaperCard) => {
    const remove = async () => (await temporaryClerkListApi.deleteClerk(card)) && this.reload()
    ask({
      sheet: true,
      buttons: [{ label: '删除', color: colors.danger, onPress: remove }],
      onDismiss: () => {},
    })
  }

  private renderRow = ({ item }: { item: PaperCard }) => (
    <Press accessibilityRole="link" onPress={temporaryClerkListApi.navRouter} data={item} style={styles.row}>
      <PaperPicture headimg={item.headimg} />
      <View style={styles.lines}>
        <AppText numberOfLines={1} style={type.title}>
          {item.name}
        </AppText>
        <AppText style={styles.grey}>{item.phone}</AppText>
        <AppText numberOfLines={1} style={styles.grey}>{`${item.company} · ${item.position}`}</AppText>
      </View>
      <Press accessibilityLabel="更多" onPress={this.offerDelete} data={item} style={styles.more}>
        <Ellipsis size={w1(20)} color={colors.hint} />
      </Press>
    </Press>
  )

  renderContentView() {
    const { status, orderBy } = this.state
    const sort = this.getPressView(orderBy === 'desc' ? '最新在前' : '最早在前', () =>
      this.setState({ orderBy: orderBy === 'desc' ? 'asc' : 'desc' }, this.reload),
    )
    return (
      <Page
        title="临时名片"
        back={this.getBackView()}
        right={sort}
        status={status}
        scroll={false}
        foot={
          <PageFoot>
            <BigButton
              label="拍名片"
              onPress={() => takePaperCard(path => this.setState({ status: path ? 'loading' : 'content' }))}
            />
          </PageFoot>
        }
      >
        <CYList
          ref={this.list}
          requestNetworkData={this.requestNetworkData}
          renderIndexPath={this.renderRow}
          heightForSection={w1(12)}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  row: {
    height: w1(91),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: w1(16),
    marginBottom: w1(12),
    paddingLeft: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  lines: { flex: 1, gap: w1(3), marginLeft: w1(12) },
  grey: { ...type.note, color: colors.muted },
  more: {
    width: w1(46),
    height: w1(46),
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
