import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { Centred, Link, type LoadStatus, Row } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { checkinServices, checkinServicesTest } from '../../core/appConstants'
import { SERVER_NAME } from '../../core/config'
import { openView } from '../../core/routing/open'
import type { TypeFunction } from '../../core/types/fees'
import { DotMenuButton } from '../../switch/quick/DotMenuButton'
import { artworkOf } from '../parts/artwork'

/** The functions of a type; more than four are folded into a last row. */
export function FunctionRows({
  merchantType,
  functionList,
  hasFlagshipBadge,
  onReload,
}: {
  merchantType?: string
  functionList: TypeFunction[]
  hasFlagshipBadge?: boolean
  /** Set after a failure. */
  onReload?: () => void
}) {
  const page = SERVER_NAME === 'test' ? checkinServicesTest : checkinServices
  const url = merchantType ? `${page}?merchantType=${encodeURIComponent(merchantType)}` : page
  const countCate = functionList.slice(3).reduce((sum, one) => sum + one.countCate, 0)
  const rows =
    functionList.length > 4
      ? [...functionList.slice(0, 3), { icon: '', title: '其他功能', isNew: 0, countCate }]
      : functionList
  return (
    <>
      <Row
        label="获得服务功能"
        mark={hasFlagshipBadge && <AppText style={styles.flagship}>旗舰店</AppText>}
        value="全部专享功能"
        onPress={() => openView('CheckinServicesHtmlPage', { content: { title: '全部专享功能', url } })}
      />
      {rows.map(row => (
        <View key={row.title} style={styles.function}>
          {row.icon ? (
            <NetImage source={{ uri: row.icon }} width={w1(24)} height={w1(24)} />
          ) : (
            <AppText style={styles.more}>···</AppText>
          )}
          <AppText style={type.body}>{row.title}</AppText>
          {row.isNew === 1 && <AppText style={styles.new}>New</AppText>}
          <AppText style={styles.count}>{`${row.countCate}项新功能`}</AppText>
        </View>
      ))}
      {onReload && (
        <Centred>
          <Link label="加载失败，点击重新加载" onPress={onReload} />
        </Centred>
      )}
    </>
  )
}

interface Props {
  merchantType?: string
  title: ReactNode
  status: LoadStatus
  onBack: () => void
  /** Called by the button with the dots in the title bar. Without it there is no such button. */
  onQuick?: () => void
  children: ReactNode
}

type TitleProps = Pick<Props, 'title' | 'onBack' | 'onQuick'> & { isScrolled: boolean }

/** The title bar floats over the header picture, and gets a white ground when the picture has gone. */
function UpgradeFloatTitle({ title, isScrolled, onBack, onQuick }: TitleProps) {
  const color = isScrolled ? colors.title : colors.onMain
  return (
    <View style={styles.bar}>
      <NavBar
        backgroundColor={isScrolled ? colors.surface : 'transparent'}
        bShowBottomLine={false}
        statusBarIsWhite={!isScrolled}
        titleColor={color}
        titleView={typeof title === 'string' || !isScrolled ? title : '企业升级'}
        leftView={<BackButton white={!isScrolled} onPress={onBack} />}
        rightView={onQuick && <DotMenuButton tintColor={color} callBack={onQuick} />}
      />
    </View>
  )
}

/** Cards over the header picture of a type. */
export function TypePage({ merchantType, title, status, onBack, onQuick, children }: Props) {
  const [isScrolled, setScrolled] = useState(false)
  return (
    <View style={styles.fill}>
      <Page
        status={status}
        scrollProps={{
          scrollEventThrottle: 16,
          onScroll: event => setScrolled(event.nativeEvent.contentOffset.y > w1(60)),
        }}
      >
        <View style={styles.picture}>
          {Boolean(merchantType) && (
            <NetImage source={artworkOf(merchantType!, 'upgrade_header')} width={w1(375)} height={w1(240)} />
          )}
        </View>
        <View style={styles.cards}>{children}</View>
      </Page>
      <UpgradeFloatTitle title={title} isScrolled={isScrolled} onBack={onBack} onQuick={onQuick} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { height: w1(240), backgroundColor: colors.main },
  cards: { marginTop: -w1(66), padding: pageMargin, paddingTop: 0, gap: w1(12) },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  function: { height: w1(40), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  more: { ...type.title, width: w1(24), textAlign: 'center', color: colors.main },
  new: {
    ...type.tiny,
    paddingHorizontal: w1(4),
    borderRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: colors.badge,
  },
  flagship: {
    ...type.tiny,
    paddingHorizontal: w1(4),
    borderRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: colors.warning,
  },
  count: { ...type.note, flex: 1, textAlign: 'right', color: colors.muted },
})
