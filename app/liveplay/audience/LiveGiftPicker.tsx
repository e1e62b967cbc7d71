import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { reasonOr } from '../../core/answer'
import { useChange } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { toast } from '../../core/toast'
import type { LiveGift } from '../../core/types/live'
import { fen2yuan } from '../../core/utils/money'
import { wholeList } from '../../core/wholeList'
import { useCashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { liveApi } from '../api'
import { look, roomColors } from '../room/look'
import { RoomSheet } from '../room/RoomSheet'
import { useStage } from '../room/stage'

const PAGE = 8
const packetColors = { paper: '#E8382F', flap: '#FF5A47' }

function GiftTile({
  gift,
  isChosen,
  onPress,
}: {
  gift: LiveGift
  isChosen: boolean
  onPress: (gift: LiveGift) => void
}) {
  const yuan = gift.price ? fen2yuan(gift.price, true) : '0'
  return (
    <Press
      guard={0}
      data={gift}
      aria-selected={isChosen}
      onPress={onPress}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      <View style={styles.packet}>
        <View style={styles.flap} />
        <View style={styles.seal} />
        <AppText style={[look.tiny, { color: roomColors.gold }]}>{`${yuan}元`}</AppText>
      </View>
      <AppText style={useStage().isLandscape ? look.note : type.note}>{`￥${yuan}`}</AppText>
    </Press>
  )
}

interface Props {
  /** False hides the picker but keeps it mounted, because a payment may still be running. */
  visible: boolean
  /** The user id of the host, and the id of the chat room. */
  hostId?: string
  roomId?: string
  setLoading: (status: 'loading' | 'content') => void
  onClose: () => void
}

/** The red packets that a viewer can pay to the host. */
export function LiveGiftPicker({ visible, hostId, roomId, setLoading, onClose }: Props) {
  const { isLandscape, winWidth } = useStage()
  const {
    data: gifts = [],
    status,
    reload,
  } = useAnswer(() => wholeList(skip => liveApi.getGiftList(skip, 40)))
  const [chosen = gifts.at(0), choose] = useState<LiveGift>()
  useChange(visible, () => {
    if (visible && status === 'error') reload()
  })

  const cashier = useCashier({
    routeName: 'LivePalyRoomView',
    setLoadStatus: setLoading,
    successCallback: () => toast('支付成功!'),
    errorCallback: (_status, _code, message) => {
      // The cashier has said the reason, if there is one, and this toast would replace it.
      if (!reasonOr(message, '')) toast('支付失败!')
    },
  })

  const give = () => {
    if (!chosen) return toast('请选择红包后提交!')
    if (!hostId || !roomId) return toast('参数错误，请稍后再试!')
    cashier.setPrice(chosen.price)
    cashier.paySubmit('gift', {
      num: 1,
      giftCode: chosen.code,
      toUserId: hostId,
      relationCode: roomId,
    })
  }
  const pages = Array.from({ length: Math.ceil(gifts.length / PAGE) }, (_, page) =>
    gifts.slice(page * PAGE, (page + 1) * PAGE),
  )

  return (
    <View collapsable={false} style={visible ? StyleSheet.absoluteFill : styles.hidden}>
      <RoomSheet title="红包" onClose={onClose}>
        <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false} style={styles.pager}>
          {pages.map(page => (
            <View key={page[0].code} style={[styles.page, { width: isLandscape ? w1(340) : winWidth }]}>
              {page.map(gift => (
                <GiftTile key={gift.code} gift={gift} isChosen={gift === chosen} onPress={choose} />
              ))}
            </View>
          ))}
        </ScrollView>
        <View style={styles.cashier}>
          <PayTypeCashier cashier={cashier} showIcon={false} />
        </View>
        <BigButton label="赠送" type="large" height={w1(40)} backgroundColor={colors.price} onPress={give} />
      </RoomSheet>
    </View>
  )
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  pager: { flexGrow: 0, height: w1(188) },
  page: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: w1(12) },
  tile: {
    width: '25%',
    height: w1(92),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(4),
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.control,
  },
  chosen: { borderColor: colors.price, backgroundColor: `${colors.price}14` },
  packet: {
    width: w1(48),
    height: w1(58),
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: w1(6),
    backgroundColor: packetColors.paper,
  },
  flap: {
    width: w1(64),
    height: w1(40),
    marginTop: -w1(18),
    borderRadius: w1(32),
    backgroundColor: packetColors.flap,
  },
  seal: {
    width: w1(12),
    height: w1(12),
    marginTop: -w1(6),
    marginBottom: w1(8),
    borderRadius: radius.pill,
    backgroundColor: roomColors.gold,
  },
  cashier: { paddingHorizontal: w1(16), backgroundColor: colors.surface },
})
