import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { emit } from '../../core/events'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { AlertDialog } from '../../core/utils/alerts'
import { toggledIn } from '../../core/utils/lists'
import { DarkPage, darkColors } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { DraftTile } from './ShortVideoTile'
import { GRID_PAGE, VideoGrid } from './VideoGrid'

const RELOAD_ON = ['shortVideoPublish', 'shortVideoListRefresh'] as const

const request = (pageIndex: number) =>
  shortVideoApi.getMerchantVideoList({
    pageIndex,
    pageLimit: GRID_PAGE,
    merchantCode: ownMerchantCode(),
    isDraft: 1,
  })

/** The drafts of the user's enterprise: to go on with, or to delete. */
export default function ShortVideoDraftPage() {
  /** The ids of the chosen drafts, or null while nothing can be chosen. */
  const [chosen, setChosen] = useState<number[] | null>(null)

  const press = (data: ShortVideoRecord) => {
    if (chosen) setChosen(toggledIn(chosen, data.id))
    else openView('ShortVideoEdit', { merchantCode: data.merchantCode, data })
  }

  const deleteVideos = async (ids: number[]) => {
    const { success, message } = await shortVideoApi.shortVideoDelete({ ids: ids.join(',') })
    toast(message)
    if (!success) return
    setChosen(null)
    emit('shortVideoListRefresh')
  }

  const askToDelete = () => {
    if (!chosen?.length) return toast('请选择要删除的草稿')
    AlertDialog('温馨提示', `删除选中的${chosen.length}个草稿？`, () => deleteVideos(chosen))
  }

  const toggle = (
    <BarButton guard={0} onPress={() => setChosen(chosen ? null : [])}>
      <AppText style={[type.body, { color: darkColors.text }]}>{chosen ? '取消' : '选择'}</AppText>
    </BarButton>
  )
  const foot = chosen && (
    <BigButton
      label={chosen.length ? `删除(${chosen.length})` : '删除'}
      backgroundColor={chosen.length ? darkColors.accent : darkColors.panel}
      onPress={askToDelete}
    />
  )
  return (
    <DarkPage title="草稿箱" right={toggle} scroll={false} foot={foot}>
      <VideoGrid
        request={request}
        reloadOn={RELOAD_ON}
        isDark
        emptyText="暂无草稿"
        renderTile={data => (
          <DraftTile
            data={data}
            isEdit={Boolean(chosen)}
            isSelect={chosen?.includes(data.id)}
            onPress={press}
          />
        )}
      />
    </DarkPage>
  )
}
