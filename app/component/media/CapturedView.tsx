import { type ReactNode, type Ref, useContext, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { capture } from '../../core/native/capture'
import type { Capturable } from '../../core/native/types'
import { CapturedPictures, type PictureLoad } from './capturedPictures'

/** Milliseconds that a capture waits for the pictures in its view. */
const PATIENCE = 10_000

const showAll = async (pictures: Iterable<PictureLoad>) => {
  // This also reaches a picture that has taken the place of another one meanwhile.
  for (const picture of pictures) await picture.shown()
}

const allShown = async (pictures: Iterable<PictureLoad>) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLate = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error('pictures still load')), PATIENCE)
  })
  try {
    await Promise.race([showAll(pictures), tooLate])
  } finally {
    clearTimeout(timer)
  }
}

interface Props extends Omit<ViewProps, 'collapsable'> {
  ref?: Ref<Capturable>
  children: ReactNode
}

/**
 * A view whose picture can be saved or sent. Android captures it without the GPU, which alone can draw the pictures of
 * expo-image. So inside this view `NetImage` and `Portrait` take React Native's own.
 */
export function CapturedView({ ref, ...props }: Props) {
  const around = useContext(CapturedPictures)
  const view = useRef<View>(null)
  const [pictures] = useState(() => new Set<PictureLoad>())
  const views = useMemo(() => [...around, pictures], [around, pictures])
  useImperativeHandle(ref, () => ({
    async capture(order) {
      await allShown(pictures)
      return capture(view, order)
    },
  }))
  return (
    <CapturedPictures value={views}>
      <View {...props} ref={view} collapsable={false} />
    </CapturedPictures>
  )
}
