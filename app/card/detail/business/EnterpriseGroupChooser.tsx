import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { SheetScroll } from '../../../component/layout/SheetScroll'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { pushGroupPage } from '../../../core/messenger/groupEntry'
import type { ImGroup } from '../../../core/types/groups'
import { toSource } from '../../../core/utils/mediaAddress'

const backdropColor = '#00000099'

interface Props {
  /** The groups to choose from. The dialog is open while there are any. */
  groups: readonly ImGroup[]
  onClose: () => void
}

/** The viewer picks one of the enterprise's groups that he is in. */
export function EnterpriseGroupChooser({ groups, onClose }: Props) {
  const choose = (group: ImGroup) => {
    pushGroupPage(group)
    onClose()
  }
  return (
    <ModalPopup visible={groups.length > 0} onClose={onClose} backgroundColor={backdropColor}>
      <View style={styles.box}>
        <AppText style={styles.title}>选择进入的企业群</AppText>
        <SheetScroll>
          {groups.map(group => (
            <Press key={group.groupId} onPress={choose} data={group} style={styles.row}>
              <NetImage
                source={toSource(group.headimg)}
                width={w1(48)}
                height={w1(48)}
                borderRadius={radius.control}
              />
              <AppText numberOfLines={1} style={[type.label, { width: w1(168) }]}>
                {group.name}
              </AppText>
            </Press>
          ))}
        </SheetScroll>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  box: { width: w1(343), height: w1(549), borderRadius: radius.card, backgroundColor: colors.page },
  title: { ...type.title, lineHeight: w1(60), textAlign: 'center' },
  row: {
    height: w1(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    marginHorizontal: w1(12),
    marginBottom: w1(12),
    paddingHorizontal: w1(12),
    borderRadius: w1(12),
    backgroundColor: colors.surface,
  },
})
