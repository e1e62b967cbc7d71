import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toast } from '../../core/toast'
import { BackButton } from '../bars/BackButton'
import { BigButton } from '../buttons/BigButton'
import { AutoHeightTextInput } from '../inputs/AutoHeightTextInput'
import { Page, PageFoot } from '../layout/Page'
import { w1 } from '../screenScale'
import type { PageState } from '../states/multiStateConfig'
import { type Tab, TopTabBar } from '../tabs/TopTabBar'
import { Sample } from './Sample'

const states: Tab<PageState>[] = [
  { key: 'content', name: '内容' },
  { key: 'init', name: '首次加载' },
  { key: 'loading', name: '提交中' },
  { key: 'empty', name: '空' },
  { key: 'error', name: '失败' },
]
const fields = ['商品名称', '卖点', '产地', '储存方式', '发货说明', '售后说明']

export function Frames() {
  const [status, setStatus] = useState<PageState>('content')
  return (
    <Sample title="Page" wide>
      <View style={styles.window}>
        <Page
          title="编辑商品"
          back={<BackButton onPress={() => toast('返回')} />}
          header={<TopTabBar tabs={states} selected={status} onSelect={setStatus} />}
          status={status}
          onRetry={() => setStatus('content')}
          contentStyle={styles.content}
          foot={
            <PageFoot>
              <BigButton label="保存" onPress={() => toast('已保存')} />
            </PageFoot>
          }
        >
          {fields.map(name => (
            <AutoHeightTextInput key={name} placeholder={name} />
          ))}
        </Page>
      </View>
    </Sample>
  )
}

const styles = StyleSheet.create({ window: { height: w1(560) }, content: { padding: w1(16), gap: w1(12) } })
