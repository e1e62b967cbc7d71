import { StyleSheet, View } from 'react-native'
import { Divider } from '../../component/layout/Divider'
import { MediaThumb } from '../../component/media/MediaThumb'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { OrderItem } from '../../core/types/order'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { refundAmount } from '../../core/utils/orderAmounts'
import { type AnyOrder, asksRefund, linesOf } from '../../core/utils/orderLines'
import { AfterSaleSteps } from '../afterSale/AfterSaleSteps'
import { photosIn, replyOf, returnPhotos } from '../afterSale/replies'
import { lineSpecification, lineTitle } from '../lines/lineFacts'
import { DetailCard } from './DetailCard'

interface Props {
  data: AnyOrder
  /** The line whose after-sale it is. */
  line: OrderItem
}

const row = (label: string, text?: string) =>
  Boolean(text) && (
    <View style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  )

const photoGrid = (label: string, photos: string[]) =>
  photos.length > 0 && (
    <>
      <AppText style={styles.label}>{label}</AppText>
      <View style={styles.photos}>
        {photos.map((photo, index) => (
          <MediaThumb
            key={photo}
            source={{ uri: photo }}
            list={photos}
            index={index}
            width={w1(98)}
            height={w1(98)}
          />
        ))}
      </View>
    </>
  )

/** What was claimed of a line, why, and how far that has come. */
export function OrderAfterSaleInfoBlock({ data, line }: Props) {
  const claim = line.afterSale
  if (!claim) return null
  return (
    <DetailCard title="售后信息">
      <AfterSaleSteps data={claim} />
      <Divider />
      {linesOf(data).length > 1 && (
        <>
          {row('售后商品', lineTitle(line))}
          {row('规格', lineSpecification(data, line))}
        </>
      )}
      {asksRefund(claim) && row('退款金额', `¥${fen2yuan(refundAmount(data, line))}`)}
      {row('申请时间', format(claim.createdTime, 'YYYY年MM月DD日 HH:mm:ss'))}
      {row(`${claim.typeCodeName ?? ''}理由`, claim.title)}
      {row('退换说明', claim.description || '无')}
      {row('寄回单号', replyOf(claim, 'upload_return_info')?.trackingNumber)}
      {photoGrid('寄回凭证', returnPhotos(claim))}
      {photoGrid('照片凭证', photosIn(claim.url))}
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12) },
  label: { ...type.body, fontSize: 13, color: colors.muted },
  text: { ...type.body, fontSize: 13, flex: 1, textAlign: 'right' },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(8) },
})
