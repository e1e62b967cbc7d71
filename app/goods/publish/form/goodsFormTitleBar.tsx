import { StyleSheet, View } from 'react-native'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { link_playIntroduce } from '../../../core/appConstants'
import type { PlayType } from '../../../core/types/goods'
import { HelpButton } from '../play/HelpButton'
import { playBadge, playName } from '../play/playTypes'

/** The `title` and `right` of a form's page: the play type over its traffic, and the way to its explanation. */
export const goodsFormTitleBar = (play: PlayType, privateBadge?: string) => ({
  title: (
    <View style={styles.title}>
      <AppText style={type.label}>{playName(play)}</AppText>
      <AppText style={styles.badge}>{playBadge(play, privateBadge)}</AppText>
    </View>
  ),
  right: <HelpButton title="说明" url={link_playIntroduce} />,
})

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  badge: { ...type.tiny, color: colors.main },
})
