import BadgeCheck from 'lucide-react-native/icons/badge-check'
import type { ReactNode } from 'react'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { HomeEnterprise } from '../../../core/calls/merchantHome'
import { getMerchantTypeName } from '../../../core/merchantTypeNames'
import {
  filter365Name,
  getMerchantInfoHeadimg,
  getMerchantStatusString,
} from '../../../core/utils/enterpriseLabels'
import { EstateCard } from '../../blocks/EstateSectionTitle'
import { homeColors } from '../homeColors'

interface Props {
  data: HomeEnterprise
  /** At the end of the row with the name. */
  right?: ReactNode
  children?: ReactNode
}

/** The card with an enterprise's logo, name, type and introduction. A tap unfolds a long introduction. */
export function MerchantHomeHeading({ data, right, children }: Props) {
  const [showIntro, setShowIntro] = useState(false)
  const state = getMerchantStatusString(data) || (data.hidden === 1 ? '企业已下架' : '')
  return (
    <EstateCard>
      <View style={styles.row}>
        <NetImage
          source={{ uri: getMerchantInfoHeadimg(data) }}
          width={w1(52)}
          height={w1(52)}
          borderRadius={radius.card}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={2} style={styles.name}>
            {filter365Name(data.name)}
          </AppText>
          <View style={styles.badges}>
            <AppText style={[styles.badge, (data.ultimate === 1 || data.channel === 1) && styles.gold]}>
              {getMerchantTypeName(data.merchantType)}
            </AppText>
            {data.certified === 1 && <BadgeCheck size={w1(14)} color={colors.success} />}
            <AppText style={styles.industry}>{data.tagName}</AppText>
            {Boolean(state) && <AppText style={[styles.badge, styles.blocked]}>{state}</AppText>}
          </View>
        </View>
        {right}
      </View>
      {Boolean(data.intro) && (
        <Press guard={0} activeOpacity={1} onPress={() => setShowIntro(!showIntro)}>
          <AppText numberOfLines={showIntro ? undefined : 2} style={styles.intro}>
            {data.intro}
          </AppText>
        </Press>
      )}
      {children}
    </EstateCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  texts: { flex: 1, gap: w1(4) },
  name: { ...type.title, fontSize: 15, lineHeight: 21 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: w1(6) },
  badge: {
    ...type.tiny,
    paddingVertical: 1,
    paddingHorizontal: w1(5),
    borderRadius: radius.tag,
    color: colors.main,
    backgroundColor: `${colors.main}1A`,
  },
  gold: { color: homeColors.gold, backgroundColor: colors.title },
  blocked: { color: colors.danger, backgroundColor: colors.dangerSoft },
  industry: { ...type.note, color: colors.muted },
  intro: { ...type.body, color: colors.text },
})
