/** The colours of the client. Screens take them from here. */
export const colors = {
  /** Brand: buttons, active tabs, links, prices. */
  main: '#2E6DFF',
  mainSoft: '#2E6DFF0D',
  page: '#F5F6F8',
  surface: '#FFFFFF',
  /** Text, from titles to hints. */
  title: '#27292B',
  text: '#37424D',
  muted: '#808080',
  hint: '#A0A0A0',
  line: '#EEEEEE',
  danger: '#F5222D',
  price: '#FF4D2E',
  success: '#1DB36B',
  warning: '#FF9F1A',
} as const
