/** What the header over a pulled list says. */
export type PullState = 'waiting' | 'pulling' | 'pullingEnough' | 'refreshing' | 'rebound'

/** The list follows the finger at three quarters of its speed, and slower once the header is out. */
export const pulledBy = (finger: number, header: number): number => {
  const near = finger * 0.75
  return near <= header ? near : header + (near - header) * 0.3
}

export const pullText: Record<PullState, string> = {
  waiting: '下拉刷新',
  pulling: '下拉刷新',
  pullingEnough: '释放刷新',
  refreshing: '正在刷新 ...',
  rebound: '',
}
