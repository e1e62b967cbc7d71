import type { ComponentType } from 'react'
import { Bars } from './Bars'
import { Buttons } from './Buttons'
import { ChatParts } from './ChatParts'
import { ContentBlocks } from './ContentBlocks'
import { Dialogs } from './Dialogs'
import { Foundation } from './Foundation'
import { Frames } from './Frames'
import { Inputs } from './Inputs'
import { Lists } from './Lists'
import { Pictures, Uploads, Videos } from './Media'
import { Overlays } from './Overlays'
import { PageStates } from './PageStates'
import { Pages } from './Pages'
import { Pickers } from './Pickers'
import { Places } from './Places'
import { Sharing } from './Sharing'
import { Tabs } from './Tabs'
import { Widgets } from './Widgets'

/** The sections of the gallery. A new one is a file here and a row in this list. */
export const sections: [title: string, Section: ComponentType][] = [
  ['基础', Foundation],
  ['标题栏', Bars],
  ['页面框架', Frames],
  ['标签页', Tabs],
  ['按钮', Buttons],
  ['弹窗', Dialogs],
  ['状态', PageStates],
  ['小组件', Widgets],
  ['浮层', Overlays],
  ['列表', Lists],
  ['选择器', Pickers],
  ['输入', Inputs],
  ['地点', Places],
  ['网页与分享', Pages],
  ['分享面板', Sharing],
  ['图片', Pictures],
  ['视频', Videos],
  ['上传', Uploads],
  ['聊天', ChatParts],
  ['内容页', ContentBlocks],
]
