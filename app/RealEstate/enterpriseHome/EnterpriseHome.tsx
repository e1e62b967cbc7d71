import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Page } from '../../component/layout/Page'
import { EmptyView } from '../../component/states/EmptyView'
import { PageCover } from '../../component/states/PageCover'
import { PastDueRenewPrompt } from '../../component/states/PastDueRenewPrompt'
import { colors } from '../../component/theme'
import type { VisitOrigin } from '../../core/followVisit'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { MERCHANT_STATUS_LOGOUT } from '../../core/merchantTypes'
import { exitFrom, goBackKeyOf } from '../../core/routing/open'
import { EstateHome } from './estate/EstateHome'
import type { HomeParams, TemplateProps } from './homeParams'
import { loadHome } from './merchantHomeApi'
import { MerchantShopHome } from './shop/MerchantShopHome'

/** The template that the record names. It is chosen once for each opening. */
function HomeTemplate(props: TemplateProps) {
  const [isEstate] = useState(props.merchantInfo.merchant.template?.templateCode === 'estate')
  return isEstate ? <EstateHome {...props} /> : <MerchantShopHome {...props} />
}

/** Every enterprise's home: it loads the record, and shows it in its template. */
export function EnterpriseHome({ params, origin }: { params: HomeParams; origin?: VisitOrigin }) {
  const { userId, userCode, isLiveStatus, defSelectPageName, fromClerkStyle, messageData } = params
  const code = params.code ?? ''
  const { exitView } = useScreen()
  const home = useAnswer(() => loadHome(code), [code])
  // The user may have followed the enterprise in its live room, or on a further home of it.
  useReturn(home.refresh)
  /** The key of the live room's screen, if the home was opened from one. */
  const roomKey = goBackKeyOf(params as { goBackKey?: string })
  useExitFrom(params.isLiveEnd ? roomKey : null)

  if (!home.data)
    return (
      <PageCover
        failure={home.status === 'error' ? home.message : null}
        back={<BackButton />}
        onRetry={home.reload}
      />
    )
  if (home.data.merchant.status === MERCHANT_STATUS_LOGOUT)
    return (
      <Page back title={home.data.merchant.name} scroll={false}>
        <EmptyView noticeString="该企业已注销" />
      </Page>
    )
  return (
    <View style={styles.screen}>
      <HomeTemplate
        userId={userId}
        userCode={userCode}
        isLiveStatus={isLiveStatus}
        defSelectPageName={defSelectPageName}
        fromClerkStyle={fromClerkStyle}
        messageData={messageData}
        code={code}
        origin={origin}
        merchantInfo={home.data}
        reloadRecord={home.refresh}
        setRecord={home.setData}
        returnToTheStudio={() => (roomKey ? exitFrom(roomKey) : exitView())}
      />
      <PastDueRenewPrompt merchantData={home.data.merchant} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
