import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { format } from '../../../core/utils/dates'
import { look } from '../../look'
import { advertPictures } from '../advertPictures'
import type { StaffingAd } from '../calls'

export function AdvertCard({
  advert,
  onEdit,
  onDelete,
}: {
  advert: StaffingAd
  onEdit: () => void
  onDelete: () => void
}) {
  const { description, createdTime } = advert
  return (
    <View style={look.card}>
      <Press
        onPress={() => openView('TeamRecruitDynamicDetail', { data: advert })}
        style={[look.row, styles.advert]}
      >
        <Portrait address={advertPictures(advert)[0]} size={70} />
        <View style={styles.texts}>
          <AppText numberOfLines={2} style={type.body}>
            {description}
          </AppText>
          <AppText style={look.note}>{`发布时间：${createdTime ? format(createdTime) : ''}`}</AppText>
        </View>
      </Press>
      <View style={[look.row, styles.buttons]}>
        <Press onPress={onEdit} style={styles.button}>
          <AppText style={type.note}>编辑</AppText>
        </Press>
        <Press onPress={onDelete} style={styles.button}>
          <AppText style={type.note}>删除</AppText>
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  advert: { gap: w1(12) },
  texts: { flex: 1, gap: w1(8) },
  buttons: {
    justifyContent: 'flex-end',
    paddingTop: w1(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  button: {
    paddingHorizontal: w1(20),
    paddingVertical: w1(6),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.pill,
  },
})
