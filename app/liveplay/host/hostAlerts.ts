import type { LiveAlertData } from '../../component/dialogs/LiveAlertDialog'
import { colors } from '../../component/theme'
import { merchantCanUpgrade } from '../../core/merchantTypes'
import type { LiveChatroom } from '../../core/types/live'
import { timePackText } from '../rules/timeTexts'

export const hostAlerts = {
  confirmStart: (room: LiveChatroom): LiveAlertData => ({
    type: 'confirmStart',
    title: '直播时长通知',
    content: timePackText(room),
    showTitleBuy: true,
    sureText: '继续开播',
    cancelText: '取消开播',
  }),
  liveOverdue: (purpose = '继续直播', offersUpgrade = merchantCanUpgrade()): LiveAlertData => ({
    type: 'liveOverdue',
    title: '直播时长通知',
    content: `当前您的直播时长已用完，请升级店铺等级或购买直播时长以${purpose}`,
    showCancel: true,
    sureText: '购买时长',
    ...(offersUpgrade && { cancelText: '去升级', cancelTitleColor: colors.main }),
  }),
  startOverAgain: {
    type: 'startOverAgain',
    title: '温馨提示',
    content: '为保证直播稳定性，请先关闭直播间再重新开启直播，是否关闭？',
    sureText: '确定关闭',
  },
  start: {
    type: 'start',
    title: '通知',
    content: '目前正在播放录播中，请关闭录播再开启直播，是否关闭？',
    sureText: '确认关闭',
  },
  suspended: {
    type: 'suspended',
    content: '当前正在录制直播中，暂停直播会导致录制过程无法生成画面，是否暂停？',
    sureText: '暂停',
  },
  closing: { type: '', content: '关闭直播中，请稍后重试...', sureText: '确认' },
}
