import { View } from 'react-native'
import { BackButton } from '../bars/BackButton'
import { BarButton } from '../bars/BarButton'
import { homeHeaderHeight, MerchantHomeHeader } from '../bars/MerchantHomeHeader'
import { NavBar } from '../bars/NavBar'
import { TitleBarLayout } from '../bars/TitleBarLayout'
import { HomeSharePopup } from '../dialogs/HomeSharePopup'
import { Divider } from '../layout/Divider'
import { NetworkBanner } from '../states/NetworkBanner'
import { RoundDot } from '../text/RoundDot'
import { colors } from '../theme'
import { Sample } from './Sample'

const nothing = () => {}

export function Bars() {
  return (
    <>
      <Sample title="NavBar" wide>
        <NavBar
          leftView={<BackButton onPress={nothing} />}
          titleView="收货地址"
          rightView={<BarButton onPress={nothing}>保存</BarButton>}
          bShowBottomLine
        />
        <NavBar
          leftView={<BackButton onPress={nothing} />}
          titleView="一个长得放不下而在末尾省略的页面标题"
          onMore={nothing}
        />
        <NavBar
          leftView={<BackButton white onPress={nothing} />}
          titleView="我的钱包"
          titleColor={colors.onMain}
          backgroundColor={colors.main}
        />
        <NavBar leftView="全部商品" rightView={<BarButton onPress={nothing}>管理</BarButton>} />
      </Sample>
      <Sample title="MerchantHomeHeader, HomeSharePopup" wide>
        <View style={{ height: 200, backgroundColor: colors.hint }}>
          <MerchantHomeHeader onBack={nothing} handleShare={nothing} />
          <HomeSharePopup top={homeHeaderHeight()} onSimple={nothing} onNormal={nothing} />
        </View>
      </Sample>
      <Sample title="TitleBarLayout" wide>
        <TitleBarLayout
          leftView={<BackButton onPress={nothing} />}
          rightView="选择城市"
          layout="flex-start"
        />
      </Sample>
      <Sample title="NetworkBanner（断网时显示）" wide>
        <NetworkBanner />
      </Sample>
      <Sample title="Divider">
        <Divider margin={8} />
        <Divider height={8} backgroundColor={colors.sunken} />
      </Sample>
      <Sample title="RoundDot" row>
        <RoundDot />
        <RoundDot width={8} backgroundColor={colors.main} />
      </Sample>
    </>
  )
}
