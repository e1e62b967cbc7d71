import { newsCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { PostFormKind, PostFormParams } from './PostForm'
import { PostFormPage } from './PostFormPage'

const { bizUserMerchantNewAdd } = service(newsCalls)

const PUBLISHING: PostFormKind = {
  title: '发布动态',
  submit: '发布',
  done: '发布成功',
  send: body => bizUserMerchantNewAdd(body),
}

export default function MerchantNewsAdd(params: PostFormParams) {
  return <PostFormPage kind={PUBLISHING} params={params} />
}
