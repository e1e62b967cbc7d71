export const redColors = {
  body: '#F0503C',
  flap: '#F5624D',
  gold: '#FFE2B1',
  coin: '#F3C87E',
  ink: '#A5541B',
  bubble: '#FA9D3B',
  packet: '#E23C2B',
}

export const DEFAULT_GREETING = '恭喜发财'
