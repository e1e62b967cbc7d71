import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import type { FreightTemplate } from '../../core/types/freight'
import { FreightRules } from './FreightRules'

const { logisics_detail_info } = service({ logisics_detail_info: goodsCalls.logisics_detail_info })

/** What a freight template charges, province by province. */
export default function FreightRulesView({ code }: { code: string }) {
  const [isLoading, setLoading] = useState(false)
  const [template, setTemplate] = useState<FreightTemplate | null>(null)
  const load = async () => {
    if (!code) return
    setLoading(true)
    const { success, data } = await logisics_detail_info(code)
    setLoading(false)
    setTemplate(success ? data : null)
  }
  useMount(load)

  const status = template ? 'content' : 'error'
  return (
    <Page
      back
      title="运费情况"
      status={isLoading ? 'loading' : status}
      stateProps={{ errorText: '获取不到运费情况，请稍后再试！' }}
      onRetry={load}
      contentStyle={styles.content}
    >
      {template && <FreightRules template={template} />}
    </Page>
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: w1(24) } })
