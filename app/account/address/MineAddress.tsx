import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { MultiStateView } from '../../component/states/MultiStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { SkeletonRows } from '../../component/states/Skeleton'
import { pageMargin } from '../../component/theme'
import { addressCalls } from '../../core/calls/addresses'
import { useMount } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import type { ShippingAddressRecord } from '../../core/types/address'
import { LongList } from '../../large_list/LongList'
import { AddressRow } from './AddressRow'

export interface MineAddressParams {
  /** A tap on a row answers its address. Without it the tap opens the address for editing. */
  isPicker?: boolean
}

interface Book {
  status: PageState
  /** Why the last load has failed. */
  message: string
  addresses: ShippingAddressRecord[]
}

const { addressList } = service(addressCalls)

/** The user's address book. */
export default gated(function MineAddress({ isPicker }: MineAddressParams) {
  const { whenOnTop } = useScreen()
  const reply = useReply<'MineAddress'>()
  const [{ status, message, addresses }, change] = useFields<Book>({
    status: 'init',
    message: '',
    addresses: [],
  })

  const load = async () => {
    const answer = await addressList()
    if (!answer.success) {
      change({ status: 'error', message: answer.message })
      return []
    }
    change({ status: answer.data.length ? 'content' : 'empty', addresses: answer.data })
    return answer.data
  }
  useMount(load)

  const edit = (address: ShippingAddressRecord) =>
    openView('ShippingAddressEdit', { address, onChanged: load })

  /** A user who came to pick an address has picked the one that he adds. */
  const add = () => {
    const known = status === 'content' || status === 'empty' ? addresses.map(({ id }) => id) : null
    const onChanged = async () => {
      const added = (await load()).find(({ id }) => known && !known.includes(id))
      if (added && isPicker) whenOnTop(() => reply(added))
    }
    openView('ShippingAddressEdit', { isFirst: status === 'empty', onChanged })
  }

  // A page's own states hide its foot, and here an empty book needs the button.
  const foot = (
    <PageFoot style={styles.foot}>
      <BigButton label="新增收货地址" onPress={add} />
    </PageFoot>
  )
  return (
    <Page title="收货地址" back scroll={false} foot={foot}>
      <MultiStateView
        status={status}
        renderLoadingView={() => <SkeletonRows picture={0} />}
        emptyText="还没有收货地址，添加一个吧"
        errorText={message}
        onErrorPress={load}
        renderContentView={() => (
          <LongList
            items={addresses}
            renderItem={item => (
              <View style={styles.row}>
                <AddressRow data={item} onPress={isPicker ? reply : edit} onEdit={edit} />
              </View>
            )}
            sides={pageMargin}
            contentStyle={styles.list}
          />
        )}
      />
    </Page>
  )
})

const styles = StyleSheet.create({
  list: { paddingVertical: w1(10) },
  row: { paddingVertical: w1(6) },
  foot: { borderTopWidth: 0 },
})
