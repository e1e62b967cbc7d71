import { colors } from '../../component/theme'

export interface MemberCardTheme {
  color: string
  titleBarColor: string
  growthValueText: string
  /** The two ends of the card's gradient. */
  ground: [string, string]
}

/** The themes that an enterprise can give its member cards, by the card's `remarks`. */
export const memberCardThemes: Record<string, MemberCardTheme | undefined> = {
  blue: {
    color: '#FFFFFF',
    titleBarColor: colors.onMain,
    growthValueText: '#FFFFFF60',
    ground: ['#4F8BFF', '#1F4FD8'],
  },
  blackGold: {
    color: '#EDDBB9',
    titleBarColor: colors.onMain,
    growthValueText: '#EDDBB960',
    ground: ['#4A443B', '#1D1B18'],
  },
  lavender: {
    color: '#FFFFFF',
    titleBarColor: colors.onMain,
    growthValueText: '#FFFFFF60',
    ground: ['#9C86F0', '#6247C9'],
  },
  golden: {
    color: '#333333',
    titleBarColor: colors.text,
    growthValueText: '#33333360',
    ground: ['#F8E7BF', '#DDB876'],
  },
  black: {
    color: '#FFFFFF',
    titleBarColor: colors.onMain,
    growthValueText: '#FFFFFF60',
    ground: ['#4B505A', '#1B1D22'],
  },
}

export const plainCardColors: MemberCardTheme = {
  color: '#FFFFFF',
  titleBarColor: colors.onMain,
  growthValueText: '#FFFFFF',
  ground: ['#66707F', '#37424D'],
}

/** The badge of a member's level. */
export const levelColors = { text: '#EDDBB9', ground: '#343434' }
