/*
 * Lays out the loading, empty, error and similar states of a page, along with list footers and
 * skeletons. A row of buttons sets the one status value, which MultiStateView draws below it, and
 * the view's own buttons set that value back to content. The remaining samples take fixed props,
 * apart from the renewal prompt, which depends on the signed-in user's merchantCode.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { TextButton } from '../buttons/TextButton'
import { LoadMoreFooter } from '../lists/LoadMoreFooter'
import { w1 } from '../screenScale'
import { EmptyView } from '../states/EmptyView'
import { emptyTypes } from '../states/emptyTypes'
import { MultiStateView } from '../states/MultiStateView'
import { type PageState, PageStatus } from '../states/multiStateConfig'
import { PastDueRenewPrompt } from '../states/PastDueRenewPrompt'
import { SkeletonCards, SkeletonRows } from '../states/Skeleton'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { Sample } from './Sample'

/**
 * One button is drawn for each value, in the order PageStatus declares them, so a status added
 * there appears here without further change.
 */
const states = Object.values(PageStatus)

export function PageStates() {
  // Opens on loading, so the content is first seen after a button is pressed.
  const [status, setStatus] = useState<PageState>('loading')
  // Serves both the empty and the error button. Nothing is fetched: it just moves the status to
  // content, as a successful reload would.
  const reload = () => setStatus('content')
  // The prompt's box is 200 high with a merchantCode and 0 without one, so it takes no room when
  // there is no merchant to ask about. In the EmptyView sample the kinds come from emptyTypes and
  // their values serve as keys, so they must be distinct. The last EmptyView sets its own notice
  // and callback in place of a kind.
  return (
    <>
      <Sample title="MultiStateView">
        <View style={styles.line}>
          {states.map(state => (
            <TextButton
              key={state}
              label={state}
              onPress={() => setStatus(state)}
              labelStyle={state === status && { color: colors.main }}
            />
          ))}
        </View>
        <View style={styles.page}>
          <MultiStateView
            status={status}
            renderContentView={() => <AppText>页面内容</AppText>}
            emptyText="暂无订单"
            emptyImgSource="order"
            emptyBtnText="刷新"
            onEmptyPress={reload}
            onErrorPress={reload}
          />
        </View>
      </Sample>
      <Sample title="PastDueRenewPrompt">
        <View style={{ height: d.user?.merchantCode ? 200 : 0 }}>
          <PastDueRenewPrompt merchantData={{ code: d.user?.merchantCode, merchantTypeStatus: 3 }} />
        </View>
      </Sample>
      <Sample title="EmptyView" row>
        {Object.values(emptyTypes).map(kind => (
          <EmptyView key={kind} emptyType={kind} width={w1(150)} height={w1(190)} fontSize={12} />
        ))}
        <EmptyView
          noticeString="努力搜索完成，但列表空空如也"
          callBack={() => toast('重新搜索')}
          height={w1(200)}
        />
      </Sample>
      <Sample title="LoadMoreFooter">
        <LoadMoreFooter callback={() => toast('下一页')} />
        <LoadMoreFooter isLoad />
        <LoadMoreFooter isEnd />
      </Sample>
      <Sample title="SkeletonRows">
        <SkeletonRows count={3} />
      </Sample>
      <Sample title="SkeletonCards" wide>
        <SkeletonCards count={2} />
      </Sample>
    </>
  )
}

/**
 * MultiStateView gets a box of fixed height because the samples have no screen of their own for it
 * to fill.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  page: { height: w1(480) },
})
