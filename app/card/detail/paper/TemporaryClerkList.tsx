import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page, PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { PaperCard } from '../../../core/calls/paperCards'
import { ask } from '../../../core/dialog'
import { useListen } from '../../../core/hooks/lifetime'
import { AlertDialog } from '../../../core/utils/alerts'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { PaperPicture } from './PaperPicture'
import { takePaperCard } from './takePaperCard'
import { temporaryClerkListApi } from './temporaryClerkApi'

/** The user's paper cards. */
export default function TemporaryClerkList() {
  const list = useRef<CYListHandle<PaperCard>>(null)
  const [isReading, setReading] = useState(false)
  const [orderBy, setOrderBy] = useState<'asc' | 'desc'>('desc')
  const isNewestFirst = orderBy === 'desc'

  // The list loads anew whenever it gets another function.
  const loadPage = useCallback(
    (index: number, limit: number) => temporaryClerkListApi.getTemporaryClerkList({ index, limit, orderBy }),
    [orderBy],
  )
  const reload = () => void list.current?.reload()
  useListen('temporaryClerkAdded', () => (isNewestFirst ? reload() : setOrderBy('desc')))
  useListen('editeTemporaryClerkInfoSuccess', reload)

  const offerDelete = (card: PaperCard) => {
    const remove = async () => (await temporaryClerkListApi.deleteClerk(card)) && reload()
    const onPress = () => AlertDialog('提示', '确定删除这张名片吗？', remove)
    ask({
      sheet: true,
      buttons: [{ label: '删除', color: colors.danger, onPress }],
      onDismiss: () => {},
    })
  }

  const renderRow = ({ item }: { item: PaperCard }) => (
    <Press accessibilityRole="link" onPress={temporaryClerkListApi.navRouter} data={item} style={styles.row}>
      <PaperPicture headimg={item.headimg} />
      <View style={styles.lines}>
        <AppText numberOfLines={1} style={type.title}>
          {item.name}
        </AppText>
        <AppText style={styles.grey}>{item.phone}</AppText>
        <AppText numberOfLines={1} style={styles.grey}>
          {[item.company, item.position].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      <Press accessibilityLabel="更多" onPress={offerDelete} data={item} style={styles.more}>
        <Ellipsis size={w1(20)} color={colors.hint} />
      </Press>
    </Press>
  )

  return (
    <Page
      title="临时名片"
      back
      right={
        <BarButton onPress={() => setOrderBy(isNewestFirst ? 'asc' : 'desc')}>
          {isNewestFirst ? '最新在前' : '最早在前'}
        </BarButton>
      }
      status={isReading ? 'loading' : 'content'}
      scroll={false}
      foot={
        <PageFoot>
          <BigButton label="拍名片" onPress={() => takePaperCard(path => setReading(path !== ''))} />
        </PageFoot>
      }
    >
      <CYList
        ref={list}
        requestNetworkData={loadPage}
        renderIndexPath={renderRow}
        heightForSection={w1(12)}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(91),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: pageMargin,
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
