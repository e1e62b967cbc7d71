import Pencil from 'lucide-react-native/icons/pencil'
import Share2 from 'lucide-react-native/icons/share-2'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../../component/bars/BackButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SharePanel, type SharePanelHandle } from '../../../component/shareModule/SharePanel'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../../component/theme'
import type { PaperCard } from '../../../core/calls/paperCards'
import { useListen } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { IconRow } from '../parts/IconRow'
import { PaperPicture } from './PaperPicture'

/** One paper card. */
export default function TemporaryDetail(opened: PaperCard) {
  const [card, setCard] = useState<Partial<PaperCard>>(opened)
  const panel = useRef<SharePanelHandle>(null)
  useListen('editeTemporaryClerkInfoSuccess', setCard)

  const { name, phone = '', wx, position, company = '', addr = '', headimg } = card
  return (
    <Page
      title={name}
      back={<BackButton white />}
      barProps={{
        backgroundColor: colors.main,
        titleColor: colors.onMain,
        statusBarIsWhite: true,
        bShowBottomLine: false,
      }}
    >
      <View style={styles.band} />
      <View style={[styles.card, styles.face]}>
        <View style={styles.person}>
          <PaperPicture headimg={headimg} />
          <View>
            <AppText style={type.heading}>{name}</AppText>
            <AppText selectable style={styles.line}>{`电话：${phone}`}</AppText>
            <AppText selectable style={styles.line}>{`微信：${wx || '---'}`}</AppText>
          </View>
        </View>
        <AppText style={type.strong}>{position}</AppText>
        <AppText selectable style={styles.line}>{`公司：${company}`}</AppText>
        <AppText selectable style={styles.line}>{`地址：${addr}`}</AppText>
      </View>
      <View style={styles.card}>
        <IconRow
          color={colors.main}
          entries={[
            {
              label: '编辑名片',
              Icon: Pencil,
              onPress: () => openView('TemporaryEdite', { ...card, routerKey: 'TemporaryDetail' }),
            },
            { label: '分享名片', Icon: Share2, onPress: () => panel.current?.mainHandle() },
          ]}
        />
      </View>
      <SharePanel
        ref={panel}
        type="temporaryClerk"
        userId={d.user?.id}
        titleString={name || '名片'}
        descriptionString={company || '名片'}
        imgUrl={headimg ?? ''}
        data={card}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  band: { height: w1(90), marginBottom: -w1(78), backgroundColor: colors.main },
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  face: { gap: w1(6), padding: w1(20) },
  person: { flexDirection: 'row', alignItems: 'center', gap: w1(14), marginBottom: w1(14) },
  line: { ...type.body, color: colors.text },
})
