// Android's setting "display size" changes how large a device unit is, and the app goes on running. It has converted its
// lengths when it started, so from then on it is scaled, and looks as before.
import { Dimensions, useWindowDimensions } from 'react-native'

const { scale: initialScale } = Dimensions.get('window')

/** What a length in the app's own units is in the window's. 1 unless the setting has been changed. */
export const getDisplayScale = () => initialScale / Dimensions.get('window').scale

export const useDisplayScale = () => initialScale / useWindowDimensions().scale
