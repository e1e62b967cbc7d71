import type { ComponentProps } from 'react'
import { MerchantOrderItem } from './MerchantOrderItem'

/** An order of one line in the lists of a manager to whom an enterprise has delegated its orders. */
export const PermissionOrderItem = (props: ComponentProps<typeof MerchantOrderItem>) => (
  <MerchantOrderItem {...props} place="delegated" />
)
