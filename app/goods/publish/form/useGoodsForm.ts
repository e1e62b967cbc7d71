import { useModel } from '../../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useReturn } from '../../../core/hooks/useReturn'
import type { Screen } from '../../../core/hooks/useScreen'
import type { GoodsValues } from '../rules/goodsValues'
import { GoodsFormModel, type GoodsFormStart, type GoodsFormState } from './GoodsFormModel'

/** A form of goods: its state, `form` for its operations, and what its page and sections need. */
export const useGoodsForm = <V extends GoodsValues>(screen: Screen, start: () => GoodsFormStart<V>) => {
  const [present, form] = useModel(() => new GoodsFormModel<V>(screen, start()))
  useReturn(form.renewTemplate)
  const state: GoodsFormState<V> = present
  const leave = useAskBeforeLeaving({ isEdited: state.isEdited })
  return {
    ...state,
    form,
    leave,
    section: { values: state.values, onChange: form.change, fault: state.fault },
  }
}
