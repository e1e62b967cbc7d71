import Plus from 'lucide-react-native/icons/plus'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import { open } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { toSource } from '../../core/utils/mediaAddress'
import { LongList } from '../../large_list/LongList'
import { usePager } from '../../large_list/usePager'
import { cardApi } from '../cardApi'
import { companyOf, hasEnterprise } from '../cardFacts'
import { ButtonPair } from './PreviewBar'

const loadPage = async (index: number) => {
  const cards = await cardApi.ListExchangeClerks({ index })
  return { rows: cards.filter(card => card.status === 1 && hasEnterprise(card)), last: !cards.length }
}

/** The viewer chooses which of his cards he offers. */
export function ExchangeCardSelect({
  onSelect,
  onCancel,
}: {
  onSelect?: (card: ClerkCard) => void
  onCancel: () => void
}) {
  const { paging, pager } = usePager<ClerkCard>(loadPage)
  const [chosen, choose] = useState(0)
  const confirm = () => {
    if (!onSelect) return
    if (paging.items[chosen]) onSelect(paging.items[chosen])
    else toast(paging.items.length ? '请选择需要交换的名片' : '没有可交换的名片')
  }
  return (
    <View style={[styles.panel, { height: (screenSize().height * 2) / 3 }]}>
      <AppText style={styles.title}>选择和TA交换的名片</AppText>
      <LongList
        items={paging.items}
        extraData={chosen}
        heightOf={() => w1(112)}
        refreshing={paging.answered && paging.running === 'first'}
        onRefresh={() => pager.refresh()}
        onEndNear={() => paging.items.length && pager.more()}
        drawItem={(card, place) => (
          <Press
            onPress={() => choose(place)}
            style={[styles.tile, place === chosen && { borderColor: colors.main }]}
          >
            <NetImage source={toSource(card.headimg)} width={w1(60)} height={w1(60)} borderRadius={w1(30)} />
            <View style={styles.fill}>
              <View style={styles.line}>
                <AppText numberOfLines={1} style={[type.title, styles.fill]}>
                  {card.name || '我的名字'}
                </AppText>
                <AppText style={styles.grey}>{card.phone || '号码'}</AppText>
              </View>
              <AppText numberOfLines={1} style={styles.grey}>
                {card.position || '职位'}
              </AppText>
              <AppText numberOfLines={1} style={styles.grey}>
                {companyOf(card)}
              </AppText>
            </View>
            {place === chosen && (
              <View style={styles.mark}>
                <SelectedMark size={w1(16)} />
              </View>
            )}
          </Press>
        )}
        footer={
          <Press onPress={() => open('MerchantClerkSearch', {})} style={[styles.tile, styles.add]}>
            <Plus size={w1(24)} color={colors.main} />
            <AppText style={styles.grey}>新增名片，新增名片需企业通过审核后方能交换</AppText>
          </Press>
        }
      />
      <ButtonPair labels={['取消交换', '确定交换']} onFirst={onCancel} onSecond={confirm} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { width: w1(330), borderRadius: 6, overflow: 'hidden', backgroundColor: colors.surface },
  title: { ...type.title, textAlign: 'center', paddingVertical: w1(16) },
  tile: {
    height: w1(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    marginHorizontal: w1(14),
    marginBottom: w1(12),
    padding: w1(12),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: w1(12),
  },
  add: {
    flexDirection: 'column',
    justifyContent: 'center',
    gap: w1(6),
    borderStyle: 'dashed',
    borderColor: colors.hint,
  },
  fill: { flex: 1, gap: w1(2) },
  line: { flexDirection: 'row', alignItems: 'center' },
  grey: { ...type.note, color: colors.muted },
  mark: { position: 'absolute', top: w1(6), right: w1(6) },
})
