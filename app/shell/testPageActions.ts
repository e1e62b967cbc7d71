import type { Dispatch } from 'redux'
import { ACTION_SUCCESS } from '../core/store'

export const testPageActions = {
  /** Puts a list into the slice that the test page shows. */
  actionList: (data: { name: string }[]) => (dispatch: Dispatch) => {
    dispatch({ type: ACTION_SUCCESS, message: '获取成功', data })
  },
}
