import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TagChips } from '../../component/tabs/TagChips'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { openRoom } from '../../core/routing/liveRoom'
import type { LiveRoomEntry } from '../../core/types/live'
import { MerchantListItem } from '../../home/feeds/MerchantListItem'
import { homeEventApi } from '../../home/homeEventApi'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { storeApi } from '../api'
import { look, onVideo } from '../room/look'

const LIMIT = 20
const ALL = { code: ROOT_TAG, name: '全部' }

interface State {
  tagCodes: { code: string; name: string }[]
  selectTagIndex: number
  paging: Paging<LiveRoomEntry>
}

/** The live rooms of one industry, or of all. */
export default class LiveTagList extends BaseScreen<{ tagCode?: string }, State> {
  state: State = { tagCodes: [ALL], selectTagIndex: 0, paging: begin() }
  private pager = new Pager<LiveRoomEntry>(
    async page => {
      const tagCode = this.state.tagCodes[this.state.selectTagIndex].code
      const { success, data } = await homeEventApi.merchantLiveListAsync({
        tagCode,
        skip: (page - 1) * LIMIT,
        limit: LIMIT,
      })
      return success ? { rows: data, last: data.length < LIMIT } : null
    },
    paging => this.setState({ paging }),
  )

  async componentDidMount() {
    const answer = await this.latest(storeApi.taskTagMerchantList())
    if (!answer) return
    const tagCodes = [
      ALL,
      ...((answer.success && answer.data?.subs) || []).filter(({ code }) => code !== 'official'),
    ]
    this.setState({ tagCodes })
    this.select(
      Math.max(
        0,
        tagCodes.findIndex(({ code }) => code === this.params.tagCode),
      ),
    )
  }

  private select = (selectTagIndex: number) =>
    this.setState({ selectTagIndex }, () => this.pager.refresh(true))

  render() {
    const { tagCodes, selectTagIndex, paging } = this.state
    return (
      <Page
        title={<AppText style={look.title}>直播</AppText>}
        back={this.getBackView('bgWhite')}
        barProps={{ backgroundColor: onVideo.night }}
        backgroundColor={onVideo.night}
        header={<TagChips light chips={tagCodes} selected={selectTagIndex} onSelect={this.select} />}
        scroll={false}
        contentStyle={styles.panel}
      >
        <PagerList
          pager={this.pager}
          paging={paging}
          columns={2}
          sides={w1(10)}
          emptyText="努力加载完成，但列表空空如也"
          renderItem={room => (
            <View style={styles.cell}>
              <MerchantListItem data={room} onPress={openRoom} />
            </View>
          )}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  panel: {
    marginTop: w1(12),
    overflow: 'hidden',
    borderTopLeftRadius: w1(16),
    borderTopRightRadius: w1(16),
    backgroundColor: colors.surface,
  },
  cell: { alignItems: 'center', paddingTop: w1(12) },
})
