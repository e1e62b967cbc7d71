import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { CardApplication } from '../../../core/calls/cardApplications'
import { format } from '../../../core/utils/dates'
import { toSource } from '../../../core/utils/mediaAddress'
import { ApplicationCard } from './ApplicationCard'

interface Props {
  data: CardApplication
  onAccept: (application: CardApplication) => void
  onReject: (application: CardApplication) => void
}

/** Somebody who asks for a card of the enterprise. */
export function ClerkApplyRow({ data, onAccept, onReject }: Props) {
  const { name, phone, position, company, headimg, modifiedTime } = data
  return (
    <ApplicationCard
      accept={{ label: '同意', onPress: () => onAccept(data) }}
      refuse={{ label: '驳回申请', onPress: () => onReject(data) }}
    >
      <NetImage source={toSource(headimg)} width={w1(40)} height={w1(40)} borderRadius={radius.control} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.name}>
            {name || '我的名字'}
          </AppText>
          <AppText style={styles.phone}>{phone || '号码'}</AppText>
        </View>
        <AppText numberOfLines={1} style={styles.fact}>
          {position || '职位'}
        </AppText>
        <AppText numberOfLines={1} style={styles.fact}>
          {company || 'xxx公司'}
        </AppText>
      </View>
      {modifiedTime ? <AppText style={styles.time}>{format(modifiedTime)}</AppText> : null}
    </ApplicationCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.strong, maxWidth: w1(80) },
  phone: { ...type.note, color: colors.muted },
  fact: { ...type.note, width: w1(150), color: colors.text },
  time: { ...type.note, marginTop: w1(2), color: colors.danger },
})
