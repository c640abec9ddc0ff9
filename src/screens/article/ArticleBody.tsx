import { memo, useState } from 'react'
import { View } from 'react-native'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import { deviceHeight } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView, type JsonMessage } from '@/components/webViews/FitContentWebView'
import { NavigationService } from '@/navigation/NavigationService'
import { isWebAddress } from '@/platform/webPage'
import { articleDocument, tappedPicture } from './articleDocument'
import { ArticleSkeleton } from './ArticleSkeleton'

/** An article's HTML, as high as it is. A tap on a picture opens the viewer. */
export const ArticleBody = memo(function ArticleBody({ content }: { content: string }) {
  const [isBlank, setBlank] = useState(true)

  function hear({ json: { clickImgIndex, link } }: JsonMessage) {
    if (typeof clickImgIndex === 'number') ImageViewer.show(tappedPicture(content, clickImgIndex))
    if (typeof link === 'string' && isWebAddress(link)) NavigationService.navigate('WebView', { source: { uri: link } })
  }

  return (
    <View style={isBlank && styles.blank}>
      <FitContentWebView
        {...articleDocument(content)}
        accessibilityLabel="文章正文"
        scrollEnabled={false}
        onSizeUpdated={() => setBlank(false)}
        onMessage={hear}
      />
      {isBlank && <ArticleSkeleton style={StyleSheet.absoluteFill} />}
    </View>
  )
})

const styles = StyleSheet.create({
  // What follows the body waits out of sight, so that nothing is seen to jump when the height is known.
  blank: { minHeight: deviceHeight },
})
