import { Component, type RefObject } from 'react'
import type { View } from 'react-native'
import { pictureToShare } from '../../core/share/viewPictures'
import { PictureShareSheet } from './PictureShareSheet'

/** Takes the picture of a view when it is asked to, and shares that. */
export class ViewShareSheet extends Component<object, { file: string; isOpen: boolean }> {
  state = { file: '', isOpen: false }

  share = async (view: RefObject<View | null>): Promise<void> => {
    const file = await pictureToShare(view)
    if (file) this.setState({ file, isOpen: true })
  }

  render() {
    const { file, isOpen } = this.state
    return <PictureShareSheet file={file} visible={isOpen} onClose={() => this.setState({ isOpen: false })} />
  }
}
