import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButton } from '../../../component/buttons/IconButton'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { NewsAction, NewsRecord } from '../../../core/types/news'
import { format } from '../../../core/utils/dates'
import { toSource } from '../../../core/utils/mediaAddress'
import { paramsOf } from '../postFacts'

export const PARTNER_TITLES: Partial<Record<NewsAction, string>> = {
  clerkHot: '最热合伙人',
  clerkNew: '最新合伙人',
}

/** Picture, name, position and enterprise of the partner whom an entry presents. */
export function PartnerFace({ data }: { data: NewsRecord }) {
  const { headimg, name, position, merchantName } = paramsOf(data)
  return (
    <View style={styles.face}>
      <View style={styles.portrait}>
        {Boolean(headimg) && (
          <NetImage source={toSource(headimg)} width={w1(56)} height={w1(56)} borderRadius={8} />
        )}
      </View>
      <View style={styles.lines}>
        {[name, position, merchantName].map((line, place) => (
          <AppText key={place} numberOfLines={1} style={place ? styles.note : type.strong}>
            {line}
          </AppText>
        ))}
      </View>
    </View>
  )
}

interface Props {
  data?: NewsRecord | null
  bShowDefault?: boolean
  /** `show` opens it, or closes an open one. */
  ref?: Ref<{ show: () => void }>
}

export function PartnerNewsPopup({ data, bShowDefault = false, ref }: Props) {
  const [visible, setVisible] = useState(bShowDefault)
  useImperativeHandle(ref, () => ({ show: () => setVisible(shown => !shown) }))
  if (!data) return null
  const { time, count, shares } = paramsOf(data)
  const hide = () => setVisible(false)
  return (
    <ModalPopup visible={visible} onBack={hide} backgroundColor={colors.mask}>
      <View style={styles.panel}>
        <View>
          <View style={styles.between}>
            <AppText style={type.title}>{PARTNER_TITLES[data.action]}</AppText>
            <CloseButton stroke={colors.hint} width={12} height={12} onPress={hide} />
          </View>
          <AppText style={styles.note}>{time ? format(time, 'YYYY-MM-DD') : ''}</AppText>
        </View>
        <View style={styles.frame}>
          <PartnerFace data={data} />
        </View>
        <View style={styles.between}>
          <AppText style={styles.note}>{`浏览次数·${count ?? 0}`}</AppText>
          <AppText style={styles.note}>{`分享次数·${shares ?? 0}`}</AppText>
        </View>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: w1(304),
    height: w1(220),
    paddingHorizontal: w1(19),
    paddingVertical: w1(16),
    justifyContent: 'space-between',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  frame: {
    width: w1(265),
    height: w1(96),
    paddingLeft: w1(20),
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
  },
  face: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  portrait: { width: w1(56), height: w1(56), borderRadius: 8, backgroundColor: colors.line },
  lines: { width: w1(150), gap: 2 },
  note: { ...type.note, color: colors.muted },
})
