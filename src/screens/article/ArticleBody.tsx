import { memo, useState } from 'react'
import { View } from 'react-native'
import { deviceHeight } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { FitContentWebView } from '@/components/webViews/FitContentWebView'
import { usePictureTaps } from '@/components/webViews/usePictureTaps'
import { articleDocument } from './articleDocument'
import { ArticleSkeleton } from './ArticleSkeleton'

/** An article's HTML, as high as it is. A tap on a picture opens the viewer. */
export const ArticleBody = memo(function ArticleBody({ content }: { content: string }) {
  const [isBlank, setBlank] = useState(true)
  const openTappedPicture = usePictureTaps(content)

  return (
    <View style={isBlank && styles.blank}>
      <FitContentWebView
        {...articleDocument(content)}
        accessibilityLabel="文章正文"
        scrollEnabled={false}
        onSizeUpdated={() => setBlank(false)}
        onMessage={openTappedPicture}
      />
      {isBlank && <ArticleSkeleton style={StyleSheet.absoluteFill} />}
    </View>
  )
})

const styles = StyleSheet.create({
  // The content below the body stays off screen until the height is known, so that it does not visibly jump.
  blank: { minHeight: deviceHeight },
})
