import { newsCalls, type PostBody } from '../../core/calls/news'
import { service } from '../../core/service'
import { PostFormScreen } from './PostFormScreen'

const { bizUserMerchantNewEdit } = service(newsCalls)

export default class MerchantNewsEdit extends PostFormScreen {
  protected labels = { title: '编辑动态', submit: '保存', done: '保存成功' }

  protected send(body: PostBody) {
    const { data } = this.params
    return data ? bizUserMerchantNewEdit({ ...body, id: data.id, level: data.level }) : null
  }
}
