import { BY_PIECE, type ChargeType, type PaidArea } from '../../core/types/freight'
import { fen2yuan, g2kg } from '../../core/utils/money'

/** What a delivery to a province costs, line by line; the last line says from where on it is free. */
export const priceLines = (rule: PaidArea, chargeType?: ChargeType): { text: string; isFree?: boolean }[] => {
  const { proBasicNum, basicPrice, increaseNum, increasePrice, freePostageNum } = rule
  const byPiece = chargeType === BY_PIECE
  const unit = byPiece ? '件' : '公斤'
  const amount = (num: number) => (byPiece ? num : g2kg(num))
  const lines: { text: string; isFree?: boolean }[] = []
  if (proBasicNum && basicPrice) {
    lines.push({ text: `商品在${amount(proBasicNum)}${unit}内${fen2yuan(basicPrice)}元` })
  }
  if (increaseNum && increasePrice) {
    lines.push({ text: `每增加${amount(increaseNum)}${unit}${fen2yuan(increasePrice)}元` })
  }
  if (freePostageNum > 0) {
    lines.push({ text: `单次满${amount(freePostageNum)}${unit}，变为包邮`, isFree: true })
  }
  return lines
}
