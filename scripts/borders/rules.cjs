// Which file of app/ may import which. Paths are relative to app/. CONTRIBUTING.md explains the rules.
const { posix } = require('node:path')

const CORE = 0
const KIT = 1
const FEATURE = 2
const TOP = 3
const LAYER_NAMES = ['the core', 'the kit', 'a feature', 'the top of the app']

/** Features that lie inside the folder of another, and have borders of their own. */
const INNER_FEATURES = [
  'RealEstate/enterpriseHome',
  'card/detail',
  'goods/publish',
  'goods/supply',
  'merchantNews/newItem',
  'message/groups',
  'pages/mainMine/applications',
  'pages/mainMine/enterprise',
  'pages/mainMine/library',
  'pages/myFavorite/directory',
  'pages/myFavorite/search',
  'shortVideo/learning',
  'team/customers',
  'team/recruit',
]

/** The second folder of a feature that has two. */
const BELONGS_TO = {
  switch: 'shell',
  'goods/specification': 'goods/publish',
  'pages/merchantDragonList': 'home',
}

/** What features take from the kit instead of React Native's own component. */
const KIT_REPLACEMENTS = {
  Text: 'AppText',
  TextInput: 'AppTextInput',
  FlatList: 'CYList or LongList',
  Modal: 'ModalPopup',
}

/** Files that only one other may import: everybody else takes that one. */
const ONLY_FOR = { 'core/native/capture': 'component/media/CapturedView.tsx' }

const THEME = 'component/theme.ts'

/** Tests and route samples are not part of the client, and may import anything. */
const isExempt = file => /\.(test|samples)\.tsx?$/.test(file)

/** Every folder of app/ and of app/pages/ that is not named here is a feature of its own. */
const ownerOf = path => {
  const [first, second] = path.split('/')
  if (!second) return { name: first, layer: TOP }
  if (first === 'core' || first === 'img') return { name: 'core', layer: CORE }
  if (first === 'component' || first === 'large_list') return { name: 'kit', layer: KIT }
  const named = [...INNER_FEATURES, ...Object.keys(BELONGS_TO)].find(name => path.startsWith(`${name}/`))
  const folder = named ?? (first === 'pages' ? `pages/${second}` : first)
  return { name: BELONGS_TO[folder] ?? folder, layer: FEATURE }
}

/** The shell mounts the routes and layers. */
const mayImportUp = (from, to) => from.name === 'shell' && to.layer === TOP

/** Only a class can catch the faults of what it draws. */
const isClassComponent = source =>
  /\bextends (React\.)?(Pure)?Component\b/.test(source) && !/\bgetDerivedStateFromError\b/.test(source)

/** A top-level const whose name says that it holds colours. */
const PALETTE = /^(export )?const \w*(Colors?|COLORS?|Themes)\b[^=]*= ?(\{[\s\S]*?^\}|\[[\s\S]*?^\]|.*$).*$/gm
const COLOR = /(['"`])(#[\da-f]{3,8}|(rgb|hsl)a?\([^)]*\)|white|black|red)\1/gi

const colorsOf = source =>
  [...source.replace(PALETTE, blanked).matchAll(COLOR)].map(match => ({
    line: lineOf(source, match.index),
    color: match[2],
  }))

/** What browsers and Node have, and Hermes, the phone's engine, has not: there the call throws. */
const NOT_ON_PHONES =
  /\.toSorted\(|\b(Object|Map)\.groupBy\b|\bArray\.fromAsync\b|\bRegExp\.escape\b|\bIterator\./g

const withoutComments = source => source.replace(/^\s*(\/\/.*|\/\*[\s\S]*?\*\/)/gm, blanked)

/** Keeps the numbers of the lines below. */
const blanked = text => text.replace(/[^\n]/g, ' ')

const lineOf = (source, index) => source.slice(0, index).split('\n').length

/** Static, lazy and type imports that stay inside app/. */
const importsOf = (file, source) =>
  [...source.matchAll(/\b(?:from|import|require)[\s(]*['"](?:text:)?(\.[^'"]*)['"]/g)]
    .map(match => ({
      target: posix.join(posix.dirname(file), match[1]),
      place: `app/${file}:${lineOf(source, match.index)}`,
    }))
    .filter(({ target }) => !target.startsWith('../'))

/** A type import is fine: the type of a ref draws nothing. */
const rawComponentsOf = source => {
  const imported = [...source.matchAll(/\b(?:import|export)\s*\{([^}]*)\}\s*from 'react-native'/g)]
    .flatMap(match => match[1].split(','))
    .map(name => name.trim().split(/\s/)[0])
  const animated = [...source.matchAll(/<Animated\.(\w+)/g)].map(match => match[1])
  return [...new Set([...imported, ...animated])].filter(name => Object.hasOwn(KIT_REPLACEMENTS, name))
}

const upwardProblem = ({ place, target }, from, to) =>
  `${place}: ${LAYER_NAMES[from.layer]} imports ${LAYER_NAMES[to.layer]} (app/${target}).
  Imports point down: core ← kit ← features ← routes.ts. Move the imported thing down, take it
  as a prop or an argument, or move this file into the feature that it needs.`

const listed = imports => imports.map(({ place, target }) => `    ${place} → app/${target}`).join('\n')

const mutualProblem = (one, other, forth, back) =>
  `The features ${one} and ${other} import each other. Remove one direction; the first has fewer imports:
${listed(forth)}
  against
${listed(back.slice(0, 5))}${back.length > 5 ? `\n    and ${back.length - 5} more` : ''}
  What to do with the imported thing:
    a screen                  open it by its route name; hand a callback over in its parameters
    a type                    move it to app/core/types/
    a call table or a rule    move it to app/core/calls/ or app/core/utils/
    a component               move it to app/component/, or take it as a prop
    a reaction to a change    emit an event, declared in the emitting feature's events.ts`

/** Takes the sources of app/ by their paths, and answers one message for each broken rule. */
exports.borderProblems = sources => {
  const problems = []
  const between = new Map()
  for (const [file, text] of Object.entries(sources)) {
    if (isExempt(file)) continue
    const source = withoutComments(text)
    const from = ownerOf(file)
    for (const found of importsOf(file, source)) {
      const to = ownerOf(found.target)
      if (to.layer > from.layer && !mayImportUp(from, to)) problems.push(upwardProblem(found, from, to))
      const user = ONLY_FOR[found.target] ?? file
      if (user !== file)
        problems.push(`${found.place}: app/${found.target} is for app/${user} only. Use that.`)
      if (from.layer === FEATURE && to.layer === FEATURE && from.name !== to.name) {
        const key = `${from.name} ${to.name}`
        between.set(key, [...(between.get(key) ?? []), found])
      }
    }
    if (isClassComponent(source))
      problems.push(`app/${file}: Components are functions. Only an error boundary is a class.`)
    if (!/\.web\.tsx?$/.test(file))
      for (const { 0: call, index } of source.matchAll(NOT_ON_PHONES))
        problems.push(`app/${file}:${lineOf(source, index)}: The phone's JavaScript engine lacks ${call}.`)
    if (file !== THEME)
      for (const { line, color } of colorsOf(source))
        problems.push(`app/${file}:${line}: ${color} is no colour of ${THEME}. Take one from there. A picture with
  colours of its own names them in a const that ends with Colors or Themes.`)
    if (from.layer === KIT) continue
    for (const name of rawComponentsOf(source)) {
      problems.push(`app/${file}: React Native's ${name} is for the kit only. Use ${KIT_REPLACEMENTS[name]}.`)
    }
  }
  for (const [key, forth] of between) {
    const [one, other] = key.split(' ')
    const back = between.get(`${other} ${one}`)
    const isSmaller = back && (forth.length === back.length ? one < other : forth.length < back.length)
    if (isSmaller) problems.push(mutualProblem(one, other, forth, back))
  }
  return problems
}
