import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { HouseType } from '../../core/types/estate'
import { toSource } from '../../core/utils/mediaAddress'
import { tilePicture } from '../estateMedia'
import { housePrice } from '../realEstateUtils'
import { EstateCard, EstateSectionTitle } from './EstateSectionTitle'

interface Props {
  title?: string
  data: HouseType[]
  onPress: (record: HouseType) => void
}

/** House types in a row that scrolls. */
export function HouseTypeItem({ title = '户型', data, onPress }: Props) {
  return (
    <EstateCard>
      <EstateSectionTitle title={title} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data.map(house => (
          <Press
            key={house.id}
            data={house}
            onPress={onPress}
            accessibilityLabel={house.title}
            aria-valuetext={`${house.unitStructure ?? ''} ${housePrice(house) ?? '咨询价格'}`}
            style={styles.tile}
          >
            <View style={styles.frame}>
              <NetImage
                source={toSource(tilePicture(house))}
                width={w1(90)}
                height={w1(90)}
                borderRadius={radius.control}
              />
            </View>
            <AppText
              allowFontScaling={false}
              style={type.note}
            >{`${house.unitStructure ?? ''}${house.buildingArea ?? ''}㎡`}</AppText>
            <AppText allowFontScaling={false} style={styles.price}>
              {housePrice(house) ?? '咨询价格'}
            </AppText>
          </Press>
        ))}
      </ScrollView>
    </EstateCard>
  )
}

const styles = StyleSheet.create({
  row: { gap: w1(12) },
  tile: { gap: w1(4) },
  frame: {
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: colors.hint,
    borderRadius: radius.control,
  },
  price: { ...type.note, fontWeight: '600', color: colors.price },
})
