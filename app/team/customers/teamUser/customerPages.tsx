import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { dayText } from '../../../core/utils/dates'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { yuanOrZero } from '../../ranking/partnerRows'
import { teamUserApi } from '../api'
import { GoodsLine } from '../GoodsLine'
import { listLook } from '../listLook'
import { PartnerLine } from '../PartnerLine'
import type { Purchase, Relation } from '../types'
import { partnersOf, updateShareRelation } from './shareRelation'
import { TeamUserList } from './TeamUserList'

/** 最近购买: what the customer bought, each with its partners. */
export function TeamUserMerchantCuBuy({ userCode }: { userCode: string }) {
  const renderPurchase = (purchase: Purchase, reload: () => void) => {
    const { productImg, productName, orderNum, orderAmount } = purchase
    const partners = partnersOf(purchase)
    return (
      <View style={listLook.line}>
        <GoodsLine
          media={productImg}
          title={productName || '商品名称'}
          orders={orderNum}
          amount={`￥${yuanOrZero(orderAmount)}`}
        />
        {partners.length > 0 && (
          <View style={listLook.box}>
            {partners.map(({ userCode: code, headimg, name, orderNum = 0, createdTime, isBound }) => (
              <PartnerLine
                key={code}
                code={code}
                headimg={headimg}
                name={name || '销售名称'}
                tags={
                  <>
                    <Tag text={`${orderNum} 订单`} />
                    <Tag text="APP" color={colors.muted} />
                  </>
                }
                note={`${isBound === 1 ? '绑定时间' : '关联时间'}：${dayText(createdTime)}`}
                isBound={isBound === 1}
                onBind={() => updateShareRelation({ customer: userCode, partner: code }, reload)}
              />
            ))}
          </View>
        )}
      </View>
    )
  }
  return (
    <TeamUserList
      load={page =>
        teamUserApi.rebate_list_customer_buy_store({ ...page, storeCode: ownStoreCode(), userCode })
      }
      renderItem={renderPurchase}
    />
  )
}

/** 关联记录: the customer's partners, each with what he sold to him. */
export function TeamUserMerchantCuRelation({ userCode }: { userCode: string }) {
  const renderRelation = (relation: Relation, reload: () => void) => (
    <View style={listLook.line}>
      <PartnerLine
        code={relation.userCode}
        headimg={relation.headimg}
        name={relation.name || '名称'}
        note={`关联时间：${dayText(relation.createdTime)}`}
        isBound={relation.isBound === 1}
        onBind={() => updateShareRelation({ customer: userCode, partner: relation.userCode }, reload)}
      />
      {relation.products?.map(({ productName, orderNum = 0, orderAmount }, place) => (
        <View key={place} style={[look.row, styles.product]}>
          <AppText numberOfLines={1} style={[type.note, look.fill]}>
            {productName || '商品名称'}
          </AppText>
          <AppText style={type.note}>{`￥${yuanOrZero(orderAmount)}`}</AppText>
          <Tag text="APP" color={colors.muted} />
          <Tag text={`${orderNum} 订单`} />
        </View>
      ))}
    </View>
  )
  return (
    <TeamUserList
      load={page =>
        teamUserApi.rebate_list_relevance_by_store({ ...page, storeCode: ownStoreCode(), userCode })
      }
      emptyText="暂无关联记录"
      renderItem={renderRelation}
    />
  )
}

const styles = StyleSheet.create({ product: { marginLeft: w1(42) } })
