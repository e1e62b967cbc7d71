import Workflow from 'lucide-react-native/icons/workflow'
import { Image, StyleSheet, View } from 'react-native'
import { AppLogo } from '../component/graphics/AppLogo'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { APP_NAME } from '../core/appConstants'
import { d } from '../core/state'
import type { WechatMessage, WechatScene } from '../core/types/wechat'
import { InvitationAddress } from './InvitationAddress'

interface Props {
  scene: WechatScene
  message: WechatMessage
}

/** WeChat writes the names of people in this blue. */
const nameColor = '#576B95'

const Thumb = ({ uri, size }: { uri?: string; size: number }) => (
  <View style={[styles.thumb, { width: size, height: size }]}>
    {uri ? <Image source={{ uri }} style={styles.fill} /> : <AppLogo size={size} />}
  </View>
)

/** A message as WeChat shows it: a card or a link in a chat, a link under a post in Moments, a picture. */
export function WechatMessageView({ scene, message }: Props) {
  const { title = '', description = '' } = message
  if (message.type === 'imageUrl')
    return <Image source={{ uri: message.imageUrl }} resizeMode="contain" style={styles.picture} />
  if (message.type === 'miniProgram')
    return (
      <View style={styles.card}>
        <View style={styles.app}>
          <AppLogo size={w1(16)} />
          <AppText style={styles.small}>{APP_NAME}</AppText>
        </View>
        <AppText numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <View style={styles.cover}>
          {Boolean(message.thumbImage) && <Image source={{ uri: message.thumbImage }} style={styles.fill} />}
        </View>
        <View style={[styles.app, styles.foot]}>
          <Workflow size={w1(11)} color={colors.muted} />
          <AppText style={styles.small}>小程序</AppText>
        </View>
        <InvitationAddress path={message.path} />
      </View>
    )
  if (scene === 'timeline')
    return (
      <View style={styles.post}>
        <Thumb uri={d.user?.headimg} size={w1(40)} />
        <View style={styles.grow}>
          <AppText style={styles.name}>{d.user?.nickname ?? '我'}</AppText>
          <View style={styles.strip}>
            <Thumb uri={message.thumbImage} size={w1(40)} />
            <AppText numberOfLines={2} style={styles.grow}>
              {title}
            </AppText>
          </View>
        </View>
      </View>
    )
  return (
    <View style={[styles.card, styles.link]}>
      <AppText numberOfLines={2}>{title}</AppText>
      <View style={styles.about}>
        <AppText numberOfLines={3} style={[styles.small, styles.grow]}>
          {description}
        </AppText>
        <Thumb uri={message.thumbImage} size={w1(44)} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { width: w1(200), height: w1(280) },
  card: { width: w1(236), borderRadius: radius.control, backgroundColor: colors.surface, overflow: 'hidden' },
  link: { gap: w1(6), padding: w1(12) },
  app: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingTop: w1(10),
    paddingHorizontal: w1(10),
  },
  foot: { paddingVertical: w1(6), borderTopWidth: 1, borderTopColor: colors.line },
  small: { ...type.note, color: colors.muted },
  title: { ...type.body, paddingHorizontal: w1(10), paddingVertical: w1(6) },
  cover: { height: w1(172), marginHorizontal: w1(10), marginBottom: w1(10), backgroundColor: colors.sunken },
  fill: { width: '100%', height: '100%' },
  about: { flexDirection: 'row', gap: w1(8) },
  grow: { flex: 1 },
  thumb: { backgroundColor: colors.sunken, overflow: 'hidden' },
  post: { flexDirection: 'row', gap: w1(10), width: w1(335) },
  name: { ...type.strong, color: nameColor },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    marginTop: w1(6),
    padding: w1(6),
    backgroundColor: colors.sunken,
  },
})
