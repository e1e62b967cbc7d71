import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Divider } from '../../component/layout/Divider'
import { SheetScroll } from '../../component/layout/SheetScroll'
import { NetImage } from '../../component/media/NetImage'
import { SlideUpView } from '../../component/motion/SlideUpView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { toast } from '../../core/toast'
import type { ProductSpecGroup, SpecChoice } from '../../core/types/sku'
import type { SourceRecord } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { SpecRow } from '../../product/choice/SpecRow'
import { skuKey } from '../../product/skuKey'
import { plainKey } from '../../product/skuMap'
import { skuFigures } from './sourceFigures'

type Slots = (SpecChoice | null)[]

interface HeaderProps {
  data: SourceRecord
  productSpecList: ProductSpecGroup[]
  selectArr: Slots
}

/** Picture, price and stock of the chosen SKU, or of the whole source. */
function SheetHeader({ data, productSpecList, selectArr }: HeaderProps) {
  const key = skuKey(productSpecList, selectArr, new Map())
  const chosen = key ? data.skus?.findLast(sku => plainKey(sku.properties) === plainKey(key)) : undefined
  const { price, suggestedPrice, stock, earnings } = skuFigures(chosen ? [chosen] : (data.skus ?? []))
  const isForAgents = data.sourceType === 'agent'
  const shownPrice = isForAgents ? suggestedPrice : price
  const picture = chosen?.url || goodsCover(data.fileJson)
  return (
    <View style={styles.header}>
      {picture && (
        <NetImage source={{ uri: picture }} width={w1(90)} height={w1(90)} borderRadius={radius.control} />
      )}
      <View style={styles.figures}>
        {Boolean(shownPrice) && (
          <AppText style={styles.price}>
            ¥{shownPrice}
            {isForAgents && (
              <AppText trim={false} style={styles.note}>
                {' '}
                建议零售
              </AppText>
            )}
          </AppText>
        )}
        {isForAgents && Boolean(earnings) && <AppText style={styles.earnings}>预计收益{earnings}%</AppText>}
        <AppText style={styles.note}>库存{stock}</AppText>
        <AppText style={type.body}>货源规格详情</AppText>
      </View>
    </View>
  )
}

interface Props {
  visible: boolean
  onClose: () => void
  data: SourceRecord
  /** Undefined until they have loaded. */
  productSpecList?: ProductSpecGroup[]
  /** Given when they could not be loaded. */
  onRetry?: () => void
  /** Called with the chosen values by a button "确定", which is drawn only with this callback. */
  onPressSelect?: (selectArr: Slots) => void
}

/** The SKUs of a source: choosing values narrows price and stock from the whole source to one of them. */
export function SourceSpecSheet({
  visible,
  onClose,
  data,
  productSpecList: loaded,
  onRetry,
  onPressSelect,
}: Props) {
  const productSpecList = loaded ?? []
  /** Only the first two specifications can be chosen. */
  const [selectArr, setChosen] = useState<Slots>([null, null])

  const choose = (slot: number, value: SpecChoice) =>
    setChosen(
      selectArr.map((held, place) => (place !== slot ? held : held?.code === value.code ? null : value)),
    )

  const confirm = () => {
    if (selectArr.filter(Boolean).length < productSpecList.length) return toast('请选择商品规格')
    onPressSelect?.(selectArr)
    onClose()
  }

  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <SlideUpView>
        <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
          <SheetHeader data={data} productSpecList={productSpecList} selectArr={selectArr} />
          <Divider />
          <SheetScroll contentContainerStyle={styles.specs}>
            {productSpecList.map(({ name, productSpecs }, slot) => (
              <SpecRow
                key={name}
                name={name}
                values={productSpecs.map(({ value }) => value)}
                isChosen={place => selectArr[slot]?.code === productSpecs[place].code}
                chosenColor={colors.mainSoft}
                onChoose={place => choose(slot, productSpecs[place])}
              />
            ))}
            {!loaded && !onRetry && <AppText style={styles.single}>加载中...</AppText>}
            {loaded?.length === 0 && <AppText style={styles.single}>该货源只有一种规格</AppText>}
            {onRetry && (
              <Press onPress={onRetry}>
                <AppText style={styles.single}>规格加载失败，点击重试</AppText>
              </Press>
            )}
          </SheetScroll>
          {onPressSelect && <BigButton label="确定" onPress={confirm} />}
        </Pressable>
      </SlideUpView>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: w1(375),
    height: w1(440),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  header: { flexDirection: 'row', gap: w1(12), padding: w1(16) },
  figures: { flex: 1, justifyContent: 'space-between' },
  price: { ...type.heading, color: colors.price },
  earnings: { ...type.note, color: colors.price },
  note: { ...type.note, color: colors.muted },
  specs: { paddingHorizontal: w1(16), paddingVertical: w1(8) },
  single: { ...type.body, marginTop: w1(40), textAlign: 'center', color: colors.hint },
})
