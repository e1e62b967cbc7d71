import type { Animated } from 'react-native'

/** What a finger does with a list at its top, and the refresh that follows. */
export type PullState = 'waiting' | 'pulling' | 'pullingEnough' | 'pullingCancel' | 'refreshing' | 'rebound'

export interface PullHeaderProps {
  state: PullState
  /** How far the list has been pulled. */
  pulled: Animated.Value
}

/** The list follows the finger at three quarters of its speed, and slower once the header is out. */
export const pulledBy = (finger: number, header: number): number => {
  const near = finger * 0.75
  return near <= header ? near : header + (near - header) * 0.3
}

/** The state while a finger pulls. Whoever goes back after pulling far enough cancels the refresh. */
export const pullingState = (before: PullState, isEnough: boolean): PullState => {
  if (isEnough) return 'pullingEnough'
  return before === 'pullingEnough' || before === 'pullingCancel' ? 'pullingCancel' : 'pulling'
}

export const pullText: Record<PullState, string> = {
  waiting: '下拉刷新',
  pulling: '下拉刷新',
  pullingEnough: '释放刷新',
  pullingCancel: '',
  refreshing: '正在刷新 ...',
  rebound: '',
}
