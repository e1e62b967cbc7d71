import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { MediaThumb } from '../../../../component/media/MediaThumb'
import { w1 } from '../../../../component/screenScale'
import { radius } from '../../../../component/theme'
import { type CertificateKind, pictureGroupCalls } from '../../../../core/calls/pictureGroups'
import { useMount } from '../../../../core/hooks/lifetime'
import { useScreen } from '../../../../core/hooks/useScreen'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'
import { toUrl } from '../../../../core/utils/mediaAddress'
import { listsOf } from './PictureGroups'

const { bizUserMerchantCertList } = service(pictureGroupCalls)

const KINDS: CertificateKind[] = ['award', 'license']

/** The awards and licences of any enterprise. */
export default function MerchantCertificateShow({ code }: { code?: string }) {
  const { latest } = useScreen()
  const [lists, setLists] = useState<string[][] | null>(code ? null : [])
  const [hasFailed, setFailed] = useState(false)

  const load = async () => {
    setFailed(false)
    const answer = code ? await latest(bizUserMerchantCertList(code, 0, 10, undefined)) : null
    if (!answer) return
    setFailed(!answer.success)
    if (!answer.success) return toast('获取列表失败！')
    const stored = listsOf(KINDS, answer.data)
    setLists(KINDS.map(kind => stored[kind].map(toUrl)))
  }
  useMount(load)

  const status = hasFailed ? 'error' : !lists ? 'loading' : lists.flat().length ? 'content' : 'empty'
  return (
    <Page
      title="证书展示"
      back
      status={status}
      onRetry={load}
      emptyText="暂无证书"
      contentStyle={styles.column}
    >
      {lists?.map(list =>
        list.map((uri, index) => (
          <MediaThumb
            key={`${index}:${uri}`}
            source={{ uri }}
            list={list}
            index={index}
            width={w1(340)}
            height={w1(170)}
            resizeMode="contain"
            borderWidth={0}
            borderRadius={radius.card}
          />
        )),
      )}
    </Page>
  )
}

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: w1(12), paddingVertical: w1(16) } })
