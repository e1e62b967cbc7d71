import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { PlayTag } from '../row/RowTag'
import { kindTag } from '../row/rowFacts'
import { endedPrice, endedStateText, endedTimeText } from './endedFacts'

const LETTERS: Record<string, string> = { 虚拟商品: '虚', 定金商品: '订', 物流商品: '邮', 到店商品: '自' }

interface Props {
  data: GoodsEvent
  isRead: boolean
  onPress: () => void
  onRepublish: () => void
  onDelete: () => void
}

export function EndedGoodsItem({ data, isRead, onPress, onRepublish, onDelete }: Props) {
  const kind = kindTag(data.product.typeCode, data.addressType)
  return (
    <GoodsRow
      onPress={onPress}
      figure={
        data.typeCode === 'inreward' ? `购买人数：${data.total ?? 0}` : `参与人数：${data.attendNum ?? 0}`
      }
      buttons={
        <>
          <OptionButtonView status="复制再发布" optionHandle={onRepublish} />
          <OptionButtonView status="删除记录" optionHandle={onDelete} />
        </>
      }
    >
      <GoodInfoView
        image={goodsCover(data.fileJson)}
        isVeiled
        strStatus={endedStateText(data)}
        title={data.title}
        isUnread={!isRead}
        description={data.description}
        stringPrice={endedPrice(data)}
        strEndTime={endedTimeText(data.endTime)}
        tags={
          <>
            {Boolean(kind) && <AppText style={styles.letter}>{LETTERS[kind]}</AppText>}
            <AppText style={styles.kind}>{kind}</AppText>
            <PlayTag text={data.typeCodeName} />
          </>
        }
      />
    </GoodsRow>
  )
}

const styles = StyleSheet.create({
  letter: {
    ...type.tiny,
    width: w1(14),
    textAlign: 'center',
    color: colors.onMain,
    borderRadius: radius.tag,
    overflow: 'hidden',
    backgroundColor: colors.warning,
  },
  kind: { ...type.tiny, color: colors.text },
})
