import { useState } from 'react'
import { useFields } from '../../core/hooks/useFields'
import { AppTextInput } from '../inputs/AppTextInput'
import { Press } from './Press'

jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: { linkRootNode: () => ({}), measure() {} },
}))
jest.mock('react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent', () => ({
  __esModule: true,
  default: 'AndroidTextInput',
}))
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
)

type Send = (element: unknown, event: string, payload: object) => void

/** React Native's own renderer: it draws at the end of a task, and the one for tests after each event. */
const phoneRenderer = () => {
  const elements = new Map<string, unknown>()
  const phone = { send: (() => {}) as Send, elements }
  const copy = () => ({})
  Object.assign(globalThis, {
    IS_REACT_ACT_ENVIRONMENT: false,
    RN$enableMicrotasksInReact: true,
    nativeFabricUIManager: {
      registerEventHandler: (send: Send) => {
        phone.send = send
      },
      createNode: (_tag: number, _name: string, _root: number, props: any, element: unknown) => {
        elements.set(props?.accessibilityLabel, element)
        return {}
      },
      cloneNodeWithNewChildren: copy,
      cloneNodeWithNewProps: copy,
      cloneNodeWithNewChildrenAndProps: copy,
      createChildSet: copy,
      appendChild() {},
      appendChildToSet() {},
      completeRoot() {},
      setIsJSResponder() {},
      unstable_DiscreteEventPriority: 2,
      unstable_getCurrentEventPriority: () => 2,
    },
  })
  const registry = jest.requireActual('react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry')
  const heard = (name: string) => ({ phasedRegistrationNames: { bubbled: name, captured: `${name}Capture` } })
  for (const uiViewClassName of ['View', 'AndroidTextInput'])
    registry.register(uiViewClassName, () => ({
      uiViewClassName,
      bubblingEventTypes: {
        topChange: heard('onChange'),
        topSubmitEditing: heard('onSubmitEditing'),
        topTouchStart: heard('onTouchStart'),
        topTouchEnd: heard('onTouchEnd'),
      },
      validAttributes: { accessibilityLabel: true },
    }))
  const { render, stopSurface } = jest.requireActual(
    'react-native/Libraries/Renderer/implementations/ReactFabric-dev',
  )
  return { phone, render, stopSurface }
}

function Form({ onSave }: { onSave: (fields: object) => void }) {
  const [fields, change] = useFields({ price: '', isSold: false })
  const save = () => onSave(fields)
  return (
    <>
      <AppTextInput
        accessibilityLabel="价格"
        value={fields.price}
        onChangeText={price => change({ price })}
        onSubmitEditing={save}
      />
      <Press accessibilityLabel="上架" onPress={() => change({ isSold: true })} />
      <Press readsForm guard={0} accessibilityLabel="保存" onPress={save} />
    </>
  )
}

function FoundRows({ onDelete }: { onDelete: (name: string) => void }) {
  const [word, setWord] = useState('')
  const found = ['苹果', '香蕉'].filter(name => name.includes(word))
  return (
    <>
      <AppTextInput accessibilityLabel="搜索" value={word} onChangeText={setWord} />
      {found.map((name, place) => (
        <Press once key={place} accessibilityLabel={`删除${place}`} onPress={() => onDelete(name)} />
      ))}
    </>
  )
}

const endOfTask = () => new Promise(done => setTimeout(done))

const { phone, render, stopSurface } = phoneRenderer()
const send = (label: string, event: string, payload: object = {}) =>
  phone.send(phone.elements.get(label), event, payload)
const type = (label: string, text: string) => send(label, 'topChange', { text, eventCount: 1 })
const tap = (label: string) => {
  const finger = { identifier: 0, timestamp: 1, pageX: 0, pageY: 0 }
  send(label, 'topTouchStart', { ...finger, changedTouches: [finger], touches: [finger] })
  send(label, 'topTouchEnd', { ...finger, changedTouches: [finger], touches: [] })
}

afterEach(async () => {
  stopSurface(1)
  await endOfTask()
})

test('a busy phone hands over the last changes of a form and what sends it in one task, and all are sent', async () => {
  const save = jest.fn()
  render(<Form onSave={save} />, 1, null, true)
  await endOfTask()
  type('价格', '1')
  tap('保存')
  await endOfTask()
  type('价格', '12')
  send('价格', 'topSubmitEditing')
  await endOfTask()
  tap('上架')
  tap('保存')
  await endOfTask()
  expect(save.mock.calls).toEqual([
    [{ price: '1', isSold: false }],
    [{ price: '12', isSold: false }],
    [{ price: '12', isSold: true }],
  ])
})

test('a tap on a row means the record that was seen, not the one that has just taken its place', async () => {
  const remove = jest.fn()
  render(<FoundRows onDelete={remove} />, 1, null, true)
  await endOfTask()
  type('搜索', '香')
  tap('删除0')
  await endOfTask()
  expect(remove.mock.calls).toEqual([['苹果']])
})
