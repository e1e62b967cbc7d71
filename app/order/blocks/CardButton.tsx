import { OrderButton } from '../OrderButton'

interface Props {
  text: string
  onPress: () => void
  main?: boolean
}

/** A small button beside the text that it copies or calls. */
export function CardButton({ text, onPress, main = false }: Props) {
  return <OrderButton small guard={0} text={text} look={main ? 'blue_border' : 'gray'} onPress={onPress} />
}
