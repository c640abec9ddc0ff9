/*
 * Hands the picture's location and name to the preview's phone for saving.
 */
import type * as Phone from './album'
import { askPhone } from './phone.web'

export const saveToAlbum: typeof Phone.saveToAlbum = (location, name) => askPhone('Photos.save', location, name)
