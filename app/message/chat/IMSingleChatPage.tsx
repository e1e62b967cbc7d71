import type { SingleChatParams } from './params'
import { SingleChat } from './SingleChat'

export default function IMSingleChatPage(params: SingleChatParams) {
  return <SingleChat params={params} />
}
