import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type as text } from '../../component/theme'
import type { RelatedStore } from '../../core/types/live'
import { look, roomColors } from '../room/look'
import { useStage } from '../room/stage'
import type { Store } from './relatedStores'

const ROLES: Record<number, string> = { 0: '共享合伙人', 1: '事业合伙人' }

interface Props {
  list?: RelatedStore[]
  chosen?: Store | null
  /** What the enterprise is chosen for. `goods` shows no heading. */
  type?: 'share' | 'singleShow' | 'goods'
  onChoose?: (merchant: Store) => void
}

/** Chooses the enterprise on whose behalf the viewer shares the room or buys its goods. */
export function RelatedEnterprisePicker({ list = [], chosen, type = 'share', onChoose }: Props) {
  const [selected, setSelected] = useState(chosen)
  const { isLandscape } = useStage()
  const name = isLandscape ? look.body : text.body
  const select = (merchant: Store) => {
    setSelected(merchant)
    onChoose?.(merchant)
  }
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {type !== 'goods' && selected && (
        <AppText numberOfLines={1} style={name}>
          {type === 'share' ? `分享${selected.name}的直播间` : `查看${selected.name}的商品列表`}
        </AppText>
      )}
      {list.map(
        ({ merchant, clerk }) =>
          merchant &&
          clerk && (
            <Press
              key={merchant.code}
              data={merchant}
              aria-selected={merchant.code === selected?.code}
              onPress={select}
              style={[
                look.row,
                styles.row,
                isLandscape && styles.dark,
                merchant.code === selected?.code && styles.selected,
              ]}
            >
              {Boolean(merchant.bgUrls?.[0]) && (
                <NetImage
                  source={{ uri: merchant.bgUrls?.[0] }}
                  width={w1(32)}
                  height={w1(32)}
                  borderRadius={radius.tag}
                />
              )}
              <View style={look.fill}>
                <AppText numberOfLines={1} style={name}>
                  {merchant.name}
                </AppText>
                <View style={look.row}>
                  <AppText numberOfLines={1} style={styles.clerk}>
                    {clerk.name}
                  </AppText>
                  {clerk.role in ROLES && <AppText style={styles.role}>{ROLES[clerk.role]}</AppText>}
                </View>
              </View>
            </Press>
          ),
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { gap: w1(10), padding: w1(16), paddingTop: w1(4) },
  row: {
    gap: w1(12),
    padding: w1(12),
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  dark: { backgroundColor: roomColors.raised },
  selected: { borderColor: colors.main },
  clerk: { ...text.note, color: colors.hint },
  role: { ...text.tiny, color: colors.main, marginLeft: w1(6) },
})
