import { route } from '../shell/route'
import type { CategoryPickerParams } from './category/pickerParams'

export const goodsRoutes = {
  MerchantCardCategorySelectPage: route<CategoryPickerParams>(
    () => import('./category/MerchantCardCategorySelectPage'),
  ),
}
