import { useNavigation } from '@react-navigation/native'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import type { JsonMessage } from './FitContentWebView'
import { tappedPicture } from './tappedPicture'

/** Opens the viewer when `tapScript` reports a tap on a picture of the text. */
export function usePictureTaps(body: string) {
  const navigation = useNavigation()

  return ({ json: { clickImgIndex } }: JsonMessage) => {
    // The text's own scripts can send this at any time, also while another screen covers it.
    if (typeof clickImgIndex === 'number' && navigation.isFocused()) {
      ImageViewer.show(tappedPicture(body, clickImgIndex))
    }
  }
}
