const { borderProblems } = require('./rules.cjs')

const imports = (path: string) => `import { thing } from '${path}'`
const native = (names: string) => `import {\n  ${names},\n} from 'react-native'`

test.each<[Record<string, string>, string]>([
  [
    { 'component/Card.tsx': imports('../order/rules') },
    'app/component/Card.tsx:1: the kit imports a feature',
  ],
  [
    { 'large_list/List.tsx': "\nconst load = () => import('../unheardOf/x')" },
    ':2: the kit imports a feature',
  ],
  [{ 'core/a.ts': "import type { A } from '../component/theme'" }, 'the core imports the kit'],
  [{ 'order/A.tsx': 'class A extends Component<Props> {}' }, 'Components are functions'],
  [{ 'order/a.ts': imports('../routes') }, 'a feature imports the top'],
  [
    { 'team/a.ts': imports('../goods/b'), 'goods/deep/c.ts': imports('../../team/d') },
    'goods and team import',
  ],
  [
    { 'pages/one/a.ts': imports('../two/b'), 'pages/two/c.ts': imports('../one/d') },
    'pages/one and pages/two',
  ],
  [{ 'goods/supply/a.ts': imports('../b'), 'goods/b.ts': imports('./supply/c') }, 'goods and goods/supply'],
  [{ 'order/A.tsx': "const styles = {\n  a: { color: '#FFF' },\n}" }, 'A.tsx:2: #FFF is no colour of'],
  [{ 'order/a.ts': 'const cheapest = prices.toSorted()[0]' }, "a.ts:1: The phone's JavaScript engine lacks"],
  [{ 'order/A.tsx': native('View,\n  Text as Label') }, 'Use AppText'],
  [{ 'switch/A.tsx': native('Modal') }, 'Use ModalPopup'],
  [{ 'order/a.ts': imports('../core/native/capture') }, 'is for app/component/media/CapturedView.tsx only'],
  [{ 'order/A.tsx': '<Animated.FlatList />' }, 'Use CYList'],
])('%j is refused', (sources, message) => {
  expect(borderProblems(sources)).toEqual([expect.stringContaining(message)])
})

test.each<Record<string, string>>([
  { 'order/a.ts': imports('../wallet/b'), 'wallet/b.ts': imports('../core/c') },
  { 'shell/a.ts': imports('../switch/b'), 'switch/b.ts': imports('../shell/c') },
  { 'shell/screens.ts': imports('../routes'), 'routes.ts': imports('./order/routes') },
  { 'order/A.tsx': 'class A extends Component { static getDerivedStateFromError() {} }' },
  { 'core/a.test.ts': imports('../order/b'), 'core/b.ts': `/** ${imports('../order/b')} */` },
  {
    'order/A.tsx': "const cardColors = {\n  gold: '#E2BC78',\n}\nexport const LINE_COLOR = 'rgba(0,0,0,.1)'",
  },
  { 'component/AppText.tsx': native('Text'), 'order/A.tsx': native('type TextInput, type TextStyle') },
  { 'component/media/CapturedView.tsx': imports('../../core/native/capture') },
  { 'order/A.tsx': `${native('View')}\nimport { Text } from 'react-native-svg'` },
])('%j is allowed', sources => {
  expect(borderProblems(sources)).toEqual([])
})
