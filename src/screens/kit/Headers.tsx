/*
 * Shows the page headers and their buttons inside an ordinary scrolling page, with the presses
 * answered by a message instead of navigation. Most samples are static sets of props. The
 * HeaderOpacity sample is live: its scroll view writes each offset into one animated value, which
 * the header above it reads together with the height of the picture.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { PageHeader } from '@/components/headers/PageHeader'
import { ShareEarnBadge } from '@/components/headers/ShareEarnBadge'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { samplePicture } from './samplePicture'
import { Sample, say, Section, Sections } from './Section'

/**
 * One number serves both as the height of the picture and as the header's imageH; if they
 * differed, the header would work with a height that the picture does not have.
 */
const PICTURE_HEIGHT = px(420)

export function Headers() {
  // The initialiser function runs on the first render only, so the scroll view and the header
  // share one value for as long as the screen is mounted. A value created in the render body would
  // be replaced on each render.
  const [yOffset] = useState(() => new Animated.Value(0))
  // Spread first into each PageHeader, so a sample can override a part of it:
  // background={Color.card} after the spread replaces the grey one.
  const header = { style: styles.header, background: Color._f8f8f8, onBack: () => say('返回') }

  // In the HeaderOpacity sample, setValue passes the offset on without a state change, so
  // scrolling does not render this whole component again. The header comes after the scroll view,
  // which places it on top where the two overlap.
  return (
    <Sections>
      <Section title="useHeader · PageHeader">
        <PageHeader
          {...header}
          title="我的课程"
          right={{ icon: 'search', 'aria-label': '搜索', onPress: () => say('搜索') }}
        />
        <PageHeader
          {...header}
          title="一个很长很长的标题会在两个按钮之间截断"
          right={{ title: '查看帮助', onPress: () => say('查看帮助') }}
        />
        <PageHeader
          {...header}
          bottomLine
          background={Color.card}
          title="编辑"
          left={{ title: '取消', onPress: () => say('取消') }}
          right={{ title: '完成', onPress: () => say('完成') }}
        />
        <PageHeader
          {...header}
          largeTitle
          background={Color.themeColor}
          tint={Color._fff}
          title="我的待办"
          right={
            <>
              <HeaderButton
                aria-label="服务记录"
                icon="record"
                tintColor={Color._fff}
                onPress={() => say('服务记录')}
              />
              <HeaderButton aria-label="分享" icon="share" tintColor={Color._fff} onPress={() => say('分享')} />
            </>
          }
        />
      </Section>
      <Section title="HeaderButton">
        <Sample row style={styles.buttons}>
          <HeaderButton aria-label="关闭" icon="close" onPress={() => say('关闭')} />
          <HeaderButton icon="share" title="分享" tintColor={Color.themeColor} onPress={() => say('分享')} />
          <HeaderButton emphasize title="规则" tintColor={Color._fff} onPress={() => say('规则')} />
        </Sample>
      </Section>
      <Section title="HeaderOpacity">
        <Sample wide note="向上滚动" style={styles.screen}>
          <ScrollView
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => yOffset.setValue(nativeEvent.contentOffset.y)}
          >
            <Image source={samplePicture('cover', 1)} style={styles.picture} />
            <View style={styles.body} />
          </ScrollView>
          <HeaderOpacity
            yOffset={yOffset}
            imageH={PICTURE_HEIGHT}
            title="资产配置实战课"
            needShare
            handleShare={() => say('分享')}
            showSharePop
            showIncome={12.5}
          />
        </Sample>
      </Section>
      <Section title="ShareEarnBadge">
        <Sample row note="登录后可见">
          <ShareEarnBadge price={12.5} />
        </Sample>
      </Section>
    </Sections>
  )
}

/**
 * The headers get a fixed height and no top padding because they sit in the middle of a page. The
 * scroll sample holds 1320px of content, 420px of picture and 900px of body, in a window of 480px
 * plus the status bar, so it can scroll well past the picture.
 */
const styles = StyleSheet.create({
  header: { height: 44, paddingTop: 0 },
  buttons: { justifyContent: 'space-between' },
  screen: { height: px(480) + STATUSBAR_HEIGHT },
  picture: { height: PICTURE_HEIGHT },
  body: { height: '900px', backgroundColor: Color._f8f8f8 },
})
