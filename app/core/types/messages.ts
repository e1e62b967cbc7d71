/** One message of the message centre. */
export interface MessageCenterRecord {
  id: string
  /** The category, such as `msg.type.order`. */
  msgType?: string
  /** The kind within the category. */
  type?: string
  title?: string
  content?: string
  /** JSON text of a payload whose fields depend on the kind. */
  json?: string
  /** 0 is unread. */
  isRead?: number
  createdTime?: number
  modifiedTime?: number
}

/** Whether the user receives a category of messages. */
export interface MessageTypeSetting {
  type: string
  typeName: string
  status: 0 | 1
}

export const MESSAGE_CATEGORIES = [
  { type: 'msg.type.order', typeName: '订单消息' },
  { type: 'msg.type.logistics', typeName: '物流消息' },
  { type: 'msg.type.checkin', typeName: '入驻消息' },
  { type: 'msg.type.product', typeName: '货源消息' },
  { type: 'msg.type.clerk', typeName: '名片消息' },
  { type: 'msg.type.event', typeName: '商品消息' },
  { type: 'msg.type.store', typeName: '店铺消息' },
  { type: 'msg.type.productagent', typeName: '代理消息' },
  { type: 'msg.type.gift', typeName: '打赏消息' },
  { type: 'msg.type.collect', typeName: '访客消息' },
  { type: 'msg.type.news', typeName: '动态消息' },
  { type: 'msg.type.merchant', typeName: '企业消息' },
  { type: 'msg.type.other', typeName: '其他消息' },
]

/** In which capacity a user gets a message. */
export const MESSAGE_ROLES = [
  { role: 'customer', roleName: '消费者' },
  { role: 'owner', roleName: '企业主' },
  { role: 'partner', roleName: '合伙人' },
  { role: 'delegate', roleName: '分管人员' },
] as const

export type MessageRole = (typeof MESSAGE_ROLES)[number]['role']

/** An announcement of the platform to all users. */
export interface Notice {
  id: string
  title: string
  content: string
}
