import { newsCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { PostFormKind, PostFormParams } from './PostForm'
import { PostFormPage } from './PostFormPage'

const { bizUserMerchantNewEdit } = service(newsCalls)

const EDITING: PostFormKind = {
  title: '编辑动态',
  submit: '保存',
  done: '保存成功',
  send: (body, post) => (post ? bizUserMerchantNewEdit({ ...body, id: post.id, level: post.level }) : null),
}

export default function MerchantNewsEdit(params: PostFormParams) {
  return <PostFormPage kind={EDITING} params={params} />
}
