import BadgeCheck from 'lucide-react-native/icons/badge-check'
import IdCard from 'lucide-react-native/icons/id-card'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { type Fields, readPayload } from '../../core/messageCenter/payload'
import { openView } from '../../core/routing/open'
import type { MessageCenterRecord } from '../../core/types/messages'
import { fen2yuan } from '../../core/utils/money'
import { bodyOf, priceText, trackingLine } from './messageFacts'
import { Line, rowStyles as row, Thumb } from './rowParts'

const KIND_TAGS = new Map([
  ['logistics', '物流商品'],
  ['service', '到店商品'],
])

function Cover({ fileJson }: Fields) {
  const address = readPayload(fileJson)?.illustration
  return address ? <Thumb address={address} size={72} /> : null
}

function GoodsBlock({ goods, name, tag }: { goods: Fields; name?: string; tag?: string }) {
  const price = priceText(goods)
  return (
    <View style={row.top}>
      <Cover fileJson={goods.fileJson} />
      <View style={row.column}>
        <Line text={name} lines={2} style={type.body} />
        <Line text={goods.description} lines={2} style={row.note} />
        <View style={[row.row, styles.apart]}>
          <Line text={price && `¥${price}`} style={row.price} />
          <Line text={tag} style={row.tag} />
        </View>
      </View>
    </View>
  )
}

function OrderBlock({ order }: { order: Fields }) {
  const { productPrice, num, skuName, totalPrice } = order
  return (
    <>
      <Line text={trackingLine(order)} />
      <Divider />
      <View style={row.top}>
        <Cover fileJson={order.fileJson} />
        <View style={row.column}>
          <View style={[row.row, styles.apart]}>
            <Line text={order.productName} style={row.name} />
            <Line text={productPrice && `¥${fen2yuan(productPrice)}`} style={[type.body, styles.whole]} />
          </View>
          <View style={[row.row, styles.apart]}>
            <Line text={order.productDescription} style={row.note} />
            <Line text={num && `x${num}`} style={[row.note, styles.whole]} />
          </View>
          <Line text={skuName && `规格：${skuName}`} style={row.note} />
          <Line text={totalPrice && `订单总价：¥${fen2yuan(totalPrice)}`} style={type.note} />
        </View>
      </View>
    </>
  )
}

function CodeBlock({ code, label, notice }: { code?: string; label: string; notice: string }) {
  if (!code) return null
  return (
    <View style={[row.row, styles.code]}>
      <Line text={code} style={[type.title, row.fill]} />
      <Press hitSlop={8} onPress={() => copyText(code, notice)}>
        <Line text={label} style={styles.link} />
      </Press>
    </View>
  )
}

function RewardBlock({
  record,
  gift,
  isReceived,
}: {
  record: MessageCenterRecord
  gift: Fields
  isReceived: boolean
}) {
  const { sumToday, countToday = '', payModel } = gift
  const yuan = isReceived ? gift.receiveAmountYuan : gift.giftAmountYuan
  const footnote = isReceived
    ? sumToday && `今天第${countToday}笔收款，共计¥${fen2yuan(sumToday)}`
    : payModel && `支付方式：${payModel}`
  return (
    <>
      <Line text={record.content && `【${record.content}】`} lines={2} />
      <Divider />
      <View style={row.row}>
        <Thumb address={isReceived ? gift.fromUserHeadimg : gift.merchantBgUrls} size={40} />
        <View style={row.column}>
          <Line text={isReceived ? gift.fromUserNickname : gift.merchantName} style={type.body} />
          <Line text={!isReceived && gift.toUserNickname} style={row.note} />
        </View>
        <Line
          text={Number(yuan) > 0 && `${isReceived ? '+' : '-'}¥${yuan}`}
          style={isReceived ? row.price : type.strong}
        />
      </View>
      <Line text={footnote} style={row.note} />
      <Press
        onPress={() => openView('WalletSettlementCardHistory', { data: record })}
        style={[row.row, styles.apart]}
      >
        <Line text="查看更多打赏记录" style={styles.link} />
        <ChevronRightIcon stroke={colors.main} />
      </Press>
    </>
  )
}

function Passed({ Icon, children }: { Icon: typeof IdCard; children: ReactNode }) {
  return (
    <>
      <View style={styles.passed}>
        <Icon size={w1(44)} color={colors.main} strokeWidth={1.4} />
      </View>
      {children}
    </>
  )
}

/** The content below the title line of a message, which depends on its kind. */
export function MessageBody({ record, payload }: { record: MessageCenterRecord; payload: Fields | null }) {
  const body = bodyOf(record, payload)
  const fields = payload ?? {}
  const text = <Line text={record.content} lines={body === 'longText' || body === 'visitor' ? 3 : 2} />
  switch (body) {
    case 'text':
    case 'longText':
      return text
    case 'clerkPass':
      return <Passed Icon={IdCard}>{text}</Passed>
    case 'merchantInPass':
      return <Passed Icon={BadgeCheck}>{text}</Passed>
    case 'goods':
    case 'agency':
      return (
        <>
          <GoodsBlock goods={fields} name={fields.name} tag={KIND_TAGS.get(fields.typeCode ?? '')} />
          {body === 'agency' && text}
        </>
      )
    case 'goodsEvent':
      return <GoodsBlock goods={fields} name={fields.title} tag={fields.typeCodeName} />
    case 'coupon':
      return (
        <>
          <CodeBlock code={fields.code} label="复制券码" notice="已复制" />
          {text}
        </>
      )
    case 'branchCoupon':
      return <CodeBlock code={fields.code} label="复制" notice="已复制！" />
    case 'order':
      return <OrderBlock order={fields} />
    case 'giftReceive':
    case 'giftPay':
      return <RewardBlock record={record} gift={fields} isReceived={body === 'giftReceive'} />
    case 'visitor': {
      const visit = readPayload(record.json, 'data')
      return (
        <>
          <View style={row.row}>
            <Thumb address={visit?.headimg} size={40} />
            <Line text={visit?.name ?? '用户名称'} style={row.name} />
          </View>
          {text}
        </>
      )
    }
    default:
      return null
  }
}

const styles = StyleSheet.create({
  apart: { justifyContent: 'space-between' },
  whole: { flexShrink: 0, marginLeft: 'auto' },
  link: { ...type.note, color: colors.main },
  code: { padding: w1(12), borderRadius: radius.control, backgroundColor: colors.mainSoft },
  passed: {
    alignItems: 'center',
    padding: w1(18),
    borderRadius: radius.control,
    backgroundColor: colors.mainSoft,
  },
})
