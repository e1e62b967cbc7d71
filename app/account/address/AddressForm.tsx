import { useRef, useState } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { CrossIcon } from '../../component/icons'
import { CapturingList } from '../../component/lists/CapturingList'
import { w1 } from '../../component/screenScale'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { loadAreas } from '../../core/places'
import type { AreaNode } from '../../core/types/places'

interface Props {
  /** The areas on offer; the platform's whole list by default. */
  Address?: AreaNode[]
  /** Receives the chosen areas, province first. */
  onChosen: (path: AreaNode[]) => void
  onClose: () => void
}

/** The areas that a tap chooses. A municipality such as Beijing is also its own city, so both are chosen at once. */
const chosen = (node: AreaNode): AreaNode[] => {
  const [only, ...others] = node.children ?? []
  return only?.children && !others.length ? [node, only] : [node]
}

/** The picker of province, city and district. It fills the lower half of the screen. */
export function AddressForm({ Address, onChosen, onClose }: Props) {
  const { height } = useWindowDimensions()
  const [areas, setAreas] = useState(Address)
  const [hasFailed, setFailed] = useState(false)
  const [path, setPath] = useState<AreaNode[]>([])
  const [level, setLevel] = useState(0)
  const isDone = useRef(false)

  const load = async () => {
    setFailed(false)
    const tree = await loadAreas()
    setAreas(tree?.shipAddress)
    setFailed(!tree)
  }

  useMount(() => !areas && load())

  const choose = (node: AreaNode) => {
    const next = [...path.slice(0, level), ...chosen(node)]
    if (next.at(-1)!.children?.length) {
      setPath(next)
      setLevel(next.length)
    } else if (!isDone.current) {
      isDone.current = true
      // A city without districts, such as 东莞, is its own district.
      onChosen(next.length === 2 ? [...next, next[1]] : next)
    }
  }

  const options = level ? (path[level - 1].children ?? []) : areas
  return (
    // A tap on the sheet itself does not reach the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={[styles.sheet, { height: height / 2 }]}>
      <View style={styles.head}>
        <AppText style={styles.title}>请选择所在地区</AppText>
        <Press onPress={onClose} accessibilityLabel="关闭" style={styles.close}>
          <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.muted} />
        </Press>
      </View>
      <View style={styles.tabs}>
        {[...path.map(node => node.label), '请选择'].slice(0, 3).map((label, i) => (
          <Press key={i} guard={0} aria-selected={i === level} onPress={() => setLevel(i)} style={styles.tab}>
            <AppText numberOfLines={1} style={[type.body, i === level && styles.present]}>
              {label}
            </AppText>
            {i === level && <View style={styles.underline} />}
          </Press>
        ))}
      </View>
      {options && (
        <CapturingList
          key={`${level}${path[level - 1]?.value}`}
          data={options}
          mStyle={styles.list}
          renderItem={({ item }) => {
            const isChosen = item.value === path[level]?.value
            return (
              <Press guard={0} aria-selected={isChosen} onPress={() => choose(item)} style={styles.option}>
                <AppText style={[type.body, isChosen && styles.present]}>{item.label}</AppText>
              </Press>
            )
          }}
        />
      )}
      {!options && !hasFailed && <LoadingStateView />}
      {hasFailed && (
        <Press onPress={load} style={styles.failure}>
          <AppText style={styles.failureText}>地区加载失败，点击重试</AppText>
        </Press>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  sheet: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
    cursor: 'auto',
  },
  head: { height: w1(48), alignItems: 'center', justifyContent: 'center' },
  title: { ...type.title, color: colors.title },
  close: {
    position: 'absolute',
    right: 0,
    width: w1(48),
    height: w1(48),
    alignItems: 'center',
    justifyContent: 'center',
  },
  tabs: {
    flexDirection: 'row',
    paddingHorizontal: w1(16),
    gap: w1(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  tab: { height: w1(40), maxWidth: w1(110), justifyContent: 'center' },
  present: { color: colors.main, fontWeight: '600' },
  underline: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 2,
    borderRadius: 1,
    backgroundColor: colors.main,
  },
  list: { flex: 1 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failureText: { ...type.body, color: colors.muted },
  option: { height: w1(44), paddingHorizontal: w1(16), justifyContent: 'center' },
})
