import Funnel from 'lucide-react-native/icons/funnel'
import { useRef, useState } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { AdvertBannerSwiper } from '../../component/media/AdvertBannerSwiper'
import { DropInView } from '../../component/motion/DropInView'
import { w1 } from '../../component/screenScale'
import { TagChoicePanel } from '../../component/tabs/TagChoicePanel'
import { TypeConditionGrid } from '../../component/tabs/TypeConditionGrid'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { GardenBlocks } from '../../core/types/learning'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { LearningPage } from './LearningPage'
import { learningApi, openItem, openType } from './learningItems'
import { useLearningList } from './useLearningList'

const ALL = '全部'
const HEADER = w1(48)

interface ChooserProps {
  /** The distance from the top of the screen. */
  top: number
  tags: string[]
  selected: string
  onChoose: (tag: string) => void
  onClose: () => void
}

function TagChooser({ top, tags, selected, onChoose, onClose }: ChooserProps) {
  return (
    <View style={[styles.chooser, { top }]}>
      <BackKey onPress={onClose} />
      <Press onPress={onClose} activeOpacity={1} accessibilityLabel="关闭" style={styles.mask} />
      <DropInView topHeight={w1(100)} timeCount={200}>
        <View style={styles.panel}>
          <TagChoicePanel data={tags} selectedTag={selected} onPress={onChoose} />
        </View>
      </DropInView>
    </View>
  )
}

/** The platform's learning material: banners, types, and a list that tags filter. */
export default function MineLearningGarden() {
  const { latest } = useScreen()
  const quick = useRef<QuickFunctionPopupHandle>(null)
  const topHeight = useRef(0)
  const scrollY = useRef(0)
  const scroller = useRef<ScrollView>(null)
  const list = useLearningList()
  const [blocks, setBlocks] = useState<GardenBlocks | null>(null)
  const [failed, setFailed] = useState(false)
  const [tag, setTag] = useState(ALL)
  /** The top of the tag chooser, or null while it is closed. */
  const [chooserTop, setChooserTop] = useState<number | null>(null)
  const [areaHeight, setAreaHeight] = useState(0)

  const load = async () => {
    setFailed(false)
    const answer = await latest(learningApi.biz_learn_public_home())
    if (!answer) return
    if (!answer.success) {
      toast(answer.message)
      return setFailed(true)
    }
    setBlocks(answer.data)
    setTag(ALL)
    list.load({ pid: answer.data[2]?.id })
  }
  useMount(load)

  const toggleChooser = () =>
    setChooserTop(chooserTop === null ? Math.max(0, topHeight.current - scrollY.current) + HEADER : null)

  const chooseTag = (chosen: string) => {
    setTag(chosen)
    setChooserTop(null)
    // The other items begin under their header.
    if (scrollY.current > topHeight.current)
      scroller.current?.scrollTo({ y: topHeight.current, animated: false })
    list.load({ pid: blocks?.[2]?.id, tag: chosen === ALL ? undefined : chosen }, true)
  }

  const [banners, types, items] = blocks ?? []
  const tint = tag === ALL ? colors.muted : colors.main
  return (
    <>
      <LearningPage
        title="学习园地"
        barProps={{ onMore: () => quick.current?.showQuick() }}
        status={blocks ? undefined : failed ? 'error' : 'init'}
        onRetry={load}
        list={list}
        reload={load}
        minListHeight={Math.max(0, areaHeight - HEADER)}
        foot={
          chooserTop !== null && (
            <TagChooser
              top={chooserTop}
              tags={[ALL, ...(items?.tagList ?? [])]}
              selected={tag}
              onChoose={chooseTag}
              onClose={toggleChooser}
            />
          )
        }
        scrollProps={{
          ref: scroller,
          stickyHeaderIndices: [1],
          scrollEnabled: chooserTop === null,
          scrollEventThrottle: 16,
          onScroll: ({ nativeEvent }) => {
            scrollY.current = nativeEvent.contentOffset.y
          },
          onLayout: ({ nativeEvent }) => setAreaHeight(nativeEvent.layout.height || areaHeight),
        }}
      >
        <View
          style={styles.top}
          onLayout={({ nativeEvent }) => {
            topHeight.current = nativeEvent.layout.height
          }}
        >
          {Boolean(banners?.dataList?.length) && (
            <AdvertBannerSwiper data={banners?.dataList} onPress={openItem} />
          )}
          {Boolean(types?.cateList?.length) && <AppText style={styles.heading}>{types?.name}</AppText>}
          <TypeConditionGrid
            data={types?.cateList}
            typeConditionSelect={openType}
            jumpMore={data => openView('LearningMoreMaterials', { data })}
          />
        </View>
        <View>
          <View style={styles.header}>
            <AppText style={type.title}>{items?.name}</AppText>
            <Press guard={300} onPress={toggleChooser} style={styles.filter}>
              <Funnel size={w1(14)} color={tint} />
              <AppText style={[type.body, { color: tint }]}>筛选标签</AppText>
            </Press>
          </View>
        </View>
      </LearningPage>
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.DYNAMIC} />
    </>
  )
}

const styles = StyleSheet.create({
  top: { paddingBottom: w1(8), backgroundColor: colors.surface },
  heading: { ...type.title, marginHorizontal: w1(16), marginVertical: w1(8) },
  header: {
    height: HEADER,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: w1(16),
    backgroundColor: colors.page,
  },
  filter: {
    height: HEADER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    paddingHorizontal: w1(16),
  },
  chooser: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
  panel: { alignSelf: 'stretch' },
})
