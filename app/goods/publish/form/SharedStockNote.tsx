import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'

/** Says that `others` more goods on sale come from the same source, and change with it. */
export function SharedStockNote({ others = 0 }: { others?: number }) {
  return others > 0 ? (
    <AppText style={[type.note, { color: colors.muted }]}>
      {`库存、运费等与另外${others}个在售商品共用，修改后一起生效`}
    </AppText>
  ) : null
}
