/*
 * Loads a short list of goods from the service and draws each as a warehouse entry, whose delete
 * and cancel presses are answered with a toast.
 */
import { useEffect, useState } from 'react'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { SourceRecord } from '../../core/types/source'
import { WarehouseEntryItem } from '../unused/WarehouseEntryItem'
import { Sample } from './Sample'

const { productPage } = service(goodsCalls)

export function WarehouseSamples() {
  const [sources, setSources] = useState<SourceRecord[]>([])
  // The empty dependency list makes this run on mount and not after each render. A failed answer
  // leaves sources empty, so just the title and an empty card appear.
  useEffect(() => {
    productPage({ isChannel: 1, pageLimit: 2 }).then(answer => answer.success && setSources(answer.data.list))
  }, [])
  return (
    <Sample title="WarehouseEntryItem">
      {sources.map(product => (
        <WarehouseEntryItem
          key={product.code}
          data={{ code: product.code, product }}
          onPressDel={code => toast(`onPressDel ${code}`)}
          onPressCancel={({ code }) => toast(`onPressCancel ${code}`)}
        />
      ))}
    </Sample>
  )
}
