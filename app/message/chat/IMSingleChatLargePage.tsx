import type { SingleChatParams } from './params'
import { SingleChat } from './SingleChat'

export default function IMSingleChatLargePage(params: SingleChatParams) {
  return <SingleChat isLarge params={params} />
}
