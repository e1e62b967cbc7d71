import { newsCalls, type PostBody } from '../../core/calls/news'
import { service } from '../../core/service'
import { PostFormScreen } from './PostFormScreen'

const { bizUserMerchantNewAdd } = service(newsCalls)

export default class MerchantNewsAdd extends PostFormScreen {
  protected labels = { title: '发布动态', submit: '发布', done: '发布成功' }

  protected send(body: PostBody) {
    return bizUserMerchantNewAdd(body)
  }
}
