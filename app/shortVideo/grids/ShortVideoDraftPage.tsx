import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { AlertDialog } from '../../core/utils/alerts'
import { toggledIn } from '../../core/utils/lists'
import { BaseScreen } from '../../shell/BaseScreen'
import { DarkPage, dark } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { GRID_PAGE, VideoGrid } from './VideoGrid'
import { DraftTile } from './VideoTile'

const RELOAD_ON = ['shortVideoPublish', 'shortVideoListRefresh'] as const

const request = (pageIndex: number) =>
  shortVideoApi.getMerchantVideoList({
    pageIndex,
    pageLimit: GRID_PAGE,
    merchantCode: ownMerchantCode(),
    isDraft: 1,
  })

interface State {
  /** Ids of the chosen drafts; null outside the choosing mode. */
  chosen: number[] | null
}

/** The drafts of the user's enterprise: to go on with, or to delete. */
export default class ShortVideoDraftPage extends BaseScreen<object, State> {
  state: State = { chosen: null }

  private press = (data: ShortVideoRecord) => {
    const { chosen } = this.state
    if (!chosen) return this.openView('ShortVideoEdit', { merchantCode: data.merchantCode, data })
    const { id } = data
    this.setState({ chosen: toggledIn(chosen, id) })
  }

  private askToDelete = () => {
    const { chosen } = this.state
    if (!chosen?.length) return toast('请选择要删除的草稿')
    AlertDialog('温馨提示', `删除选中的${chosen.length}个草稿？`, () => this.delete(chosen))
  }

  private async delete(ids: number[]) {
    const { success, message } = await shortVideoApi.shortVideoDelete({ ids: ids.join(',') })
    toast(message)
    if (!success) return
    this.setState({ chosen: null })
    emit('shortVideoListRefresh')
  }

  renderContentView() {
    const { chosen } = this.state
    const toggle = (
      <BarButton guard={0} onPress={() => this.setState({ chosen: chosen ? null : [] })}>
        <AppText style={[type.body, { color: dark.text }]}>{chosen ? '取消' : '选择'}</AppText>
      </BarButton>
    )
    const foot = chosen && (
      <BigButton
        label={chosen.length ? `删除(${chosen.length})` : '删除'}
        backgroundColor={chosen.length ? dark.accent : dark.panel}
        onPress={this.askToDelete}
      />
    )
    return (
      <DarkPage title="草稿箱" onBack={this.exitView} right={toggle} scroll={false} foot={foot}>
        <VideoGrid
          request={request}
          reloadOn={RELOAD_ON}
          ground={dark.ground}
          emptyText="暂无草稿"
          renderTile={data => (
            <DraftTile
              data={data}
              isEdit={Boolean(chosen)}
              isSelect={chosen?.includes(data.id)}
              onPress={this.press}
            />
          )}
        />
      </DarkPage>
    )
  }
}
