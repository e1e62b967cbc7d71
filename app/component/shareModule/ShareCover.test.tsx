import { render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Image } from 'react-native'
import { OBJECTS } from '../../core/config'
import type { ShareContentType } from '../../core/types/share'
import { ShareCover } from './ShareCover'

test.each([
  ['clerk', { headimg: 'a/b.png' }],
  ['merchant', { headimg: 'a/b.png' }],
  ['shopProduct', { fileJson: '{"illustration":["a/b.png"]}' }],
] as [ShareContentType, object][])(
  'the cover of a shared %s shows a small copy of a picture by its stored path',
  (type, data) => {
    render(<ShareCover view={createRef()} content={{ type, data }} />)
    const { uri } = screen.UNSAFE_getByType(Image).props.source
    expect(uri).toMatch(`${OBJECTS}/a/b.png?x-oss-process=image/resize,w_500`)
  },
)
