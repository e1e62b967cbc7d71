import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { MemberCardRecord } from '../../core/types/member'
import { themeOf } from './memberCardRules'

interface Props {
  data?: MemberCardRecord
  marginLeft?: number
  marginTop?: number
}

const WIDTH = w1(343)
const HEIGHT = w1(88)

/** A member card in a list. */
export function MemberCardItem({ data, marginLeft = w1(16), marginTop = w1(12) }: Props) {
  if (!data) return null
  const { color, ground } = themeOf(data)
  const press = () =>
    data.notSupportVip === 1 ? toast('当前商家暂不支持使用会员系统') : openView('MemberCardDetail', { data })
  return (
    <Press onPress={press} style={[styles.card, { marginLeft, marginTop }]}>
      <GradientGround from={ground[0]} to={ground[1]} sideways />
      {Boolean(data.mainImg) && (
        <View style={StyleSheet.absoluteFill}>
          <NetImage source={data.mainImg} width={WIDTH} height={HEIGHT} ground="transparent" />
        </View>
      )}
      {Boolean(data.headImg) && (
        <View>
          <NetImage
            source={data.headImg}
            width={w1(40)}
            height={w1(40)}
            borderRadius={w1(20)}
            borderWidth={1}
            borderColor={colors.onMain}
          />
        </View>
      )}
      <AppText
        numberOfLines={2}
        style={[
          styles.name,
          { color },
          data.mainImg && [styles.plate, { backgroundColor: `${ground[1]}CC` }],
        ]}
      >
        {data.name}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingLeft: w1(16),
    overflow: 'hidden',
    borderRadius: radius.control,
  },
  name: { ...type.body, maxWidth: w1(266), fontWeight: '500' },
  /** Keeps the name readable on any picture, at the place that it has without one. */
  plate: {
    marginLeft: -w1(8),
    paddingHorizontal: w1(8),
    paddingVertical: w1(4),
    borderRadius: radius.tag,
  },
})
