export { ImageSurface as TallImage } from './ImageSurface.web'
