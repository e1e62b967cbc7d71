import Clock from 'lucide-react-native/icons/clock'
import X from 'lucide-react-native/icons/x'
import { Keyboard, StyleSheet, View } from 'react-native'
import { StatusBarText } from '../../component/bars/StatusBarView'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { fittedFont, w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { statusBarHeight } from '../../core/native/insets'
import { openView } from '../../core/routing/open'
import { FEE_PAID } from '../../core/types/pushes'
import { look, roomColors } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import { firstValues, LONGEST_TITLE } from '../rules/roomTitles'
import { remainingTimeBroadcastRoom } from '../rules/timeTexts'
import { CoverTile } from './CoverTile'
import { LiveInviteBlock } from './LiveInviteBlock'
import { RoomPreparation } from './RoomPreparation'

function PreparationForm({ preparation }: { preparation: RoomPreparation }) {
  const [{ room, enterprise, draft, typed }] = useModel(preparation)
  if (!room || !enterprise)
    return (
      <>
        <EmptyView />
        <BigButton type="middle" label="刷新" onPress={preparation.load} />
      </>
    )
  const remaining = remainingTimeBroadcastRoom(room)
  const isNewCover = draft.cover !== firstValues(room, enterprise).cover
  return (
    <>
      <View style={[look.row, styles.card]}>
        <CoverTile
          cover={draft.cover}
          auditStatus={isNewCover ? 1 : room.auditStatus}
          onChange={preparation.setCover}
        />
        <AppTextInput
          value={typed}
          onChangeText={preparation.type}
          maxLength={LONGEST_TITLE}
          placeholder="在这里输入新标题噢..."
          returnKeyType="done"
          onSubmitEditing={Keyboard.dismiss}
          style={styles.title}
        />
      </View>
      {Boolean(remaining) && (
        <View style={[look.row, styles.card]}>
          <Clock size={w1(18)} color={roomColors.gold} />
          <AppText style={look.body}>剩余时长</AppText>
          <AppText style={[look.title, look.fill]}>{remaining}</AppText>
          <TextButton
            label="充值"
            margin={0}
            labelStyle={styles.buy}
            onPress={() => openView('MerchantAddServices', { defSelectServicesCode: ['merchant.live.time'] })}
          />
        </View>
      )}
      <View style={look.fill} />
      <BigButton
        type="large"
        height={w1(48)}
        borderRadius={radius.pill}
        label="开始直播"
        backgroundColor={colors.price}
        onPress={preparation.start}
      />
      <TextButton
        label="跳过设置直接开播将使用历史选项"
        margin={0}
        labelStyle={[look.faint, styles.skip]}
        onPress={preparation.skip}
      />
      <LiveInviteBlock roomId={room.id} enterprise={enterprise} draft={draft} />
    </>
  )
}

/** The screen on which an enterprise prepares its room before it goes on air. */
export default function LiveStartSet() {
  const screen = useScreen()
  const [{ status }, preparation] = useModel(() => new RoomPreparation(screen))
  useMount(preparation.load)
  useListen(FEE_PAID, preparation.load)
  const close = (
    <View style={styles.bar}>
      <StatusBarText isWhite />
      <RoomButton icon={X} label="关闭" ground={roomColors.raised} onPress={screen.exitView} />
    </View>
  )
  return (
    <View style={look.fill}>
      <GradientGround from={roomColors.night} to={roomColors.ground} />
      <Page backgroundColor="transparent" header={close} status={status} contentStyle={styles.content}>
        <PreparationForm preparation={preparation} />
      </Page>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', padding: w1(16), paddingTop: statusBarHeight() + w1(12) },
  content: { flexGrow: 1 },
  card: {
    gap: w1(12),
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    padding: w1(14),
    borderRadius: radius.card,
    backgroundColor: roomColors.raised,
  },
  title: {
    flex: 1,
    minWidth: 0,
    height: w1(44),
    borderBottomWidth: 1,
    borderColor: roomColors.faint,
    fontSize: fittedFont(16),
    color: colors.onMain,
  },
  buy: { color: roomColors.gold },
  skip: { textAlign: 'center' },
})
