import type { LucideIcon } from 'lucide-react-native'
import BadgeCheck from 'lucide-react-native/icons/badge-check'
import Coins from 'lucide-react-native/icons/coins'
import IdCard from 'lucide-react-native/icons/id-card'
import PackageOpen from 'lucide-react-native/icons/package-open'
import Search from 'lucide-react-native/icons/search'
import Share2 from 'lucide-react-native/icons/share-2'
import UsersRound from 'lucide-react-native/icons/users-round'
import { Image, StyleSheet, View } from 'react-native'
import { BackButton } from '../../../component/bars/BackButton'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { BigButton } from '../../../component/buttons/BigButton'
import { GradientGround } from '../../../component/layout/GradientGround'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import partners from '../../../img/partners.webp'
import { look } from '../../look'

const heroColor = '#CFDDFF'

const SECTIONS: [title: string, points: [LucideIcon, string, string][]][] = [
  [
    '成为合伙人，您将获得',
    [
      [IdCard, '一张企业智能名片', '名片就是您的店铺，随时分享给朋友'],
      [PackageOpen, '不用囤货，不用发货', '商品、物流和售后都由企业负责'],
      [Coins, '分享商品赚佣金', '客户购买名片商品，佣金计入您的钱包'],
      [UsersRound, '带领自己的团队', '邀请共享合伙人，获得管理佣金'],
    ],
  ],
  [
    '三步加入',
    [
      [Search, '1. 挑选企业', '在招聘广场找到您认可的企业和商品'],
      [BadgeCheck, '2. 申请名片', '填写姓名和职位，等待企业审核'],
      [Share2, '3. 开始分享', '把名片和商品分享出去，查看业绩'],
    ],
  ],
]

/** Explains the partner programme and leads to the square. */
export default function TeamRecruitSquareExample() {
  return (
    <>
      <Page>
        <View style={styles.hero}>
          <GradientGround from={heroColor} to={colors.page} />
          <AppText style={type.display}>事业合伙人招募</AppText>
          <AppText style={styles.lead}>分享身边好货，多一份收入</AppText>
          <Image source={partners} style={styles.picture} />
        </View>
        <View style={look.page}>
          {SECTIONS.map(([title, points]) => (
            <View key={title} style={[look.card, styles.card]}>
              <AppText style={type.heading}>{title}</AppText>
              {points.map(([Icon, name, text]) => (
                <View key={name} style={[look.row, styles.point]}>
                  <View style={styles.icon}>
                    <Icon size={w1(24)} color={colors.main} />
                  </View>
                  <View>
                    <AppText style={type.title}>{name}</AppText>
                    <AppText style={look.note}>{text}</AppText>
                  </View>
                </View>
              ))}
            </View>
          ))}
        </View>
        <BigButton label="前往招聘广场" onPress={() => openView('TeamRecruitSquare')} />
      </Page>
      <View style={styles.back}>
        <StatusBarView />
        <View style={styles.bar}>
          <BackButton />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  hero: { height: w1(380), alignItems: 'center', justifyContent: 'flex-end', gap: w1(8) },
  lead: { ...type.label, color: colors.main },
  picture: { width: w1(260), height: w1(176), marginTop: w1(16) },
  card: { padding: w1(20), gap: w1(20) },
  point: { gap: w1(14) },
  icon: { padding: w1(12), borderRadius: radius.card, backgroundColor: colors.mainSoft },
  back: { position: 'absolute', top: 0, left: 0 },
  bar: { height: 44, justifyContent: 'center' },
})
