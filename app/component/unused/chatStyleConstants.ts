/*
 * Gathers fixed measures, colours and kind names for a chat in one record, with the time and
 * message helpers attached as `imUtil`, and adds makers of text styles. The screen size is read
 * once, when the module loads, so a later change of the window does not reach these values.
 */
import type { TextStyle } from 'react-native'
import { screenSize } from '../../core/native/screenSize'
import { colors } from '../theme'
import { chatTimeLabels } from './chatTimeLabels'
import voice02 from './voice02.webp'

const chatColors = {
  // One dark grey at a chosen opacity: `ink(0.56)` gives `rgba(51,51,51,0.56)`.
  ink: (opacity: number) => `rgba(51,51,51,${opacity})`,
  grey: 'rgb(240,240,240)',
  blue: 'rgba(55,161,236,0.84)',
  red: 'rgba(236,84,116,0.84)',
  yellow: 'rgba(255,186,51,0.84)',
}

/** Sizes, colours and kind names of the parts under a chat's input. */
export const chatStyleConstants = {
  screen_width: screenSize().width,
  screen_height: screenSize().height,
  nav_bar_height: 44,
  status_bar_height: 0,
  tab_bar_height: 49,
  status_bar_nav_bar_height: 44,
  bar_height: 93,
  color_hei_84: chatColors.ink(0.84),
  color_hei_12: chatColors.ink(0.12),
  color_hei_24: chatColors.ink(0.24),
  color_hei_32: chatColors.ink(0.32),
  color_hei_56: chatColors.ink(0.56),
  color_hei_240: chatColors.grey,
  color_hei_bg: chatColors.ink(0.56),
  color_blue: chatColors.blue,
  color_red: chatColors.red,
  color_yellow: chatColors.yellow,
  isAndriod: false,
  messageText: 'Text',
  messageImage: 'Image',
  messageLocation: 'Location',
  messageSystemMessage: 'SystemMessage',
  messageTime: 'Time',
  messageVoice: 'Voice',
  messageActivity: 'Activity',
  messageBusinessCard: 'BusinessCard',
  messageFlie: 'Flie',
  messageProduct: 'Product',
  messageProMessage: 'ProMessage',
  users: { 0: { avatarUrl: voice02 }, 1: { avatarUrl: voice02 } },
  imUtil: chatTimeLabels,
}

/**
 * Takes the family first and returns a maker for size and colour, so each family is named once.
 */
const font =
  (fontFamily: string) =>
  (fontSize: number, color: string = colors.onMain): TextStyle => ({ fontFamily, fontSize, color })

/**
 * `getChanggui(14)` gives the regular family at size 14 in the `onMain` colour, unless a second
 * argument names another.
 */
export const chatFonts = {
  getZhonghei: font('PingFang-SC-Medium'),
  getChanggui: font('PingFang-SC-Regular'),
  styles: { container: { flex: 1, backgroundColor: colors.surface } },
}
