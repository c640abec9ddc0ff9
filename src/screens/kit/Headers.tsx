import { Image } from 'expo-image'
import { useState } from 'react'
import { Animated, View } from 'react-native'
import { Color } from '@/components/Color'
import { HeaderButton, RightButton } from '@/components/headers/HeaderButton'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { PageHeader } from '@/components/headers/PageHeader'
import { ShareEarnBadge } from '@/components/headers/ShareEarnBadge'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { px, StyleSheet } from '@/components/StyleSheet'
import { samplePicture } from './samplePicture'
import { Sample, say, Section, Sections } from './Section'

const PICTURE_HEIGHT = px(420)

export function Headers() {
  const [yOffset] = useState(() => new Animated.Value(0))
  const header = { imgBgStyle: styles.header, onLeftClick: () => say('左'), onRightClick: () => say('右') }

  return (
    <Sections>
      <Section title="PageHeader">
        <PageHeader {...header} title="我的课程" showRight />
        <PageHeader {...header} title="一个很长很长的标题会在两个按钮之间截断" showRight rightIcon="share" />
        <PageHeader
          {...header}
          title="编辑"
          leftText="取消"
          showLeftIcon={false}
          showRight
          showRightIcon={false}
          rightText="完成"
        />
      </Section>
      <Section title="HeaderButton · RightButton">
        <Sample row style={styles.buttons}>
          <HeaderButton aria-label="关闭" icon="close" onPress={() => say('关闭')} />
          <HeaderButton icon="share" title="分享" tintColor={Color.themeColor} onPress={() => say('分享')} />
          <HeaderButton emphasize title="规则" tintColor={Color._fff} onPress={() => say('规则')} />
          <RightButton title="保存" tintColor={Color.defaultTextColor} onPress={() => say('保存')} />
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

const styles = StyleSheet.create({
  header: { height: 44, paddingTop: 0, backgroundColor: Color._f8f8f8 },
  buttons: { justifyContent: 'space-between' },
  screen: { height: px(480) + STATUSBAR_HEIGHT },
  picture: { height: PICTURE_HEIGHT },
  body: { height: '900px', backgroundColor: Color._f8f8f8 },
})
