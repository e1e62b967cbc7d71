import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { colors, radius, shadow } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { DownloadVeil } from './BusyPanel'
import { PosterMaker } from './PosterMaker'
import { PosterPageView } from './PosterPageView'
import { PosterSwitches, type Printed } from './PosterSwitches'
import { PosterWays } from './PosterWays'
import { posterColors } from './posterColors'
import { TemplateGroups } from './TemplateGroups'
import { FormatRow, GroundRow } from './TemplateRow'
import { takePoster } from './takePoster'

export interface PosterEditorParams {
  merchantCode: string
  templateType: string
  /** User code of the sharer. */
  higherLevelCode?: string
  /** A business card. */
  clerkId?: string
  wxMinId?: string
}

interface Choice {
  /** Place of the selected format. */
  format: number
  templateCode: string
  printed: Printed
  eventCodes: string
}

const FIRST: Choice = {
  format: 0,
  templateCode: '',
  printed: { showName: true, showPhone: false, onlyGoods: false },
  eventCodes: '',
}

const TABS = ['类型', '背景', '内容'] as const

/** Makes a poster of an enterprise or a business card: its format, its ground, and what stands on it. */
export default function PosterEditor({
  merchantCode,
  templateType,
  higherLevelCode,
  clerkId,
}: PosterEditorParams) {
  const screen = useScreen()
  const [{ isMaking, url }, maker] = useModel(() => new PosterMaker(screen))
  const [groups, setGroups] = useState<PosterTemplateGroup[]>([])
  const [choice, setChoice] = useState(FIRST)
  const [tab, setTab] = useState(1)
  const [isDownloading, setDownloading] = useState(false)
  const { format, templateCode, printed, eventCodes } = choice

  const make = (change: Partial<Choice>) => {
    const next = { ...choice, ...change }
    setChoice(next)
    maker.order({
      merchantCode,
      clerkId,
      higherLevelCode,
      userId: d.user?.id,
      templateCode: next.templateCode,
      eventCodes: next.eventCodes,
      ...next.printed,
    })
  }

  const takeGroups = (loaded: PosterTemplateGroup[]) => {
    setGroups(loaded)
    const first = loaded[0]?.list?.[0]
    if (first) make({ templateCode: first.templateCode })
  }

  /** Another template has to wait until the present poster is made. */
  const changeTemplate = (change: Partial<Choice>) => {
    if (isMaking) toast('海报尚未生成，请稍候！', LONG)
    else make(change)
  }

  const chooseGoods = async () => {
    const codes = await openFor('ChoosePosterProduct', { storeCode: merchantCode, clerkId })
    if (codes) make({ eventCodes: codes })
  }

  const preview = () => {
    const { groupName, bgPreview } = groups[format] ?? {}
    openView('PosterPrintPreview', { url, previewTypeBgList: [{ groupName, bgPreview }] })
  }

  const renderControls = () => {
    if (tab === 0)
      return (
        <FormatRow
          groups={groups}
          selected={format}
          onSelect={place =>
            changeTemplate({ format: place, templateCode: groups[place].list?.[0]?.templateCode ?? '' })
          }
          onShowAll={() =>
            openView('GoodsSetPoster', {
              templateType,
              merchantCode,
              clerkId,
              higherLevelCode,
              printed,
              eventCodes,
            })
          }
        />
      )
    if (tab === 1)
      return (
        <GroundRow
          templates={groups[format]?.list ?? []}
          selected={templateCode}
          onSelect={code => changeTemplate({ templateCode: code })}
        />
      )
    return (
      <PosterSwitches
        printed={clerkId ? printed : null}
        onSwitch={change => make({ printed: { ...printed, ...change } })}
        goods={eventCodes ? eventCodes.split(',').length : 0}
        onChooseGoods={chooseGoods}
      />
    )
  }

  const renderContent = () => (
    <View style={styles.content}>
      <View style={styles.poster}>
        <PosterPageView maker={maker} />
      </View>
      <View style={styles.panel}>
        <TopTabBar
          tabs={tabsOf(TABS)}
          emptyText="暂无标签"
          align="center"
          fontSize={16}
          style={styles.tabs}
          selected={tab}
          onSelect={setTab}
        />
        <View style={styles.controls}>{renderControls()}</View>
        <Divider />
        <PosterWays onWay={way => takePoster(way, url, setDownloading)} />
      </View>
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar
        leftView={<BackButton />}
        titleView="制作海报"
        rightView={<BarButton onPress={preview}>制作预览</BarButton>}
      />
      <TemplateGroups templateType={templateType} onLoad={takeGroups} renderContent={renderContent} />
      <DownloadVeil isShow={isDownloading} />
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: 'transparent' },
  page: { flex: 1, backgroundColor: posterColors.desk },
  content: { flex: 1 },
  poster: { flex: 1, padding: w1(16) },
  panel: {
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  controls: { height: w1(126) },
})
