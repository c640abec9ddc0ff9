/*
 * Opens share sheets with various contents and options, and shows the image share panel and the
 * action bars in place. One base article supplies the content: the sheets spread it and add
 * fields, and the card and poster reuse its description. Refs, not state, hold the open sheet and
 * the card to be captured, since neither affects what is drawn.
 */
import { useEffect, useRef } from 'react'
import { View, type ViewInstance } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { getH5Url } from '@/components/format/addresses'
import { Avatar } from '@/components/pictures/Avatar'
import { QRCode } from '@/components/pictures/QRCode'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { ImageSharePanel } from '@/features/share/ImageSharePanel'
import { ShareActionBar } from '@/features/share/ShareActionBar'
import type { ShareContent } from '@/features/share/ShareItem'
import { ShareService, type ShareOptions } from '@/features/share/ShareService'
import type { LayerHandle } from '@/overlays/FixedComponent'
import { Sample, say, Section, Sections } from './Section'

/**
 * Used both as the article's address and as the text of the card's QR code, so scanning and
 * sharing lead to the same page.
 */
const link = getH5Url('/pages/article/articleDetail', { articleId: 12 })

const article: ShareContent = {
  type: 'news',
  title: '邀请您读一篇好文章',
  description: '时间是复利的朋友',
  webpageUrl: link,
  // Both callbacks are copied into every sheet by the spread, so each sheet reports its outcome
  // the same way.
  onSuccess: () => say('onSuccess'),
  onCancel: () => say('onCancel'),
}

/**
 * Each entry is the argument pair for ShareService.share; the options may be left out, as in the
 * first. The LongPoster element is created while the module loads, which works because function
 * declarations are hoisted, and its styles are read only when it renders.
 */
const sheets: Record<string, [ShareContent, ShareOptions?]> = {
  分享: [article],
  分销课程: [{ ...article, isDistribution: true, distributionBackAmtE2: 1250 }, { showCard: true }],
  长图海报: [{ ...article, componentView: <LongPoster /> }, { showPoster: true }],
  当面邀请: [{ ...article, showName: '陈嘉树' }, { showFaceToFace: true }],
}

export function Sharing() {
  // Handle of the sheet opened last. It is set once share resolves, and a later share overwrites
  // it.
  const sheet = useRef<LayerHandle>(null)
  // Points at the card's native view. The card sets collapsable to false because Android may
  // otherwise flatten a plain layout view away, leaving nothing to capture. The panel gets the ref
  // object itself, so it can read the view when it needs it.
  const card = useRef<ViewInstance>(null)
  // Takes the sheet down when this screen unmounts, so it does not stay over the next one. The ref
  // is read inside the cleanup; reading it in the effect body would capture the initial null.
  useEffect(() => () => ShareService.hide(sheet.current), [])

  return (
    <Sections>
      <Section title="ShareService">
        <Sample row>
          {Object.entries(sheets).map(([text, [content, options]]) => (
            <BlockButton
              key={text}
              text={text}
              btnCellStyle={styles.button}
              onPress={async () => (sheet.current = await ShareService.share(content, options))}
            />
          ))}
        </Sample>
      </Section>

      <Section title="ImageSharePanel">
        <View ref={card} collapsable={false} style={styles.card}>
          <Avatar />
          <Text style={styles.saying}>{article.description}</Text>
          <QRCode text={link} size="160px" />
        </View>
        <ImageSharePanel containerStyle={styles.panel} getViewShotRef={() => card} />
      </Section>

      <Section title="ShareActionBar">
        <ShareActionBar btnPress={() => say('分享获客')} />
        <ShareActionBar
          btnTxt="分享"
          disabled
          tabList={[{ title: '添加观点', iconName: 'article_editOpinion', tipNumber: 3 }]}
          btnList={[{ btnTxt: '编辑', gColors: [Color._ffc900_25, Color._ffc900_25] }]}
        />
      </Section>
    </Sections>
  )
}

/**
 * Repeats its paragraph 12 times so that the poster grows well beyond a short card.
 */
function LongPoster() {
  return (
    <View style={styles.poster}>
      <Text style={styles.saying}>{article.description}</Text>
      <Text style={styles.story}>{'慢一点，反而更快。先守住本金，再谈收益；不懂的不投，看懂的拿住。'.repeat(12)}</Text>
    </View>
  )
}

/**
 * Shared look of the card and the poster. The const assertion keeps values such as '24px' as
 * literal types when they are spread into the styles; without it they would widen to string.
 */
const paper = { gap: '24px', padding: '40px', backgroundColor: Color._fff7d9 } as const

/**
 * The panel's relative position keeps it in the section's flow, below the card.
 */
const styles = StyleSheet.create({
  button: { width: '330px' },
  card: { ...paper, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  panel: { position: 'relative' },
  poster: { ...paper, alignSelf: 'stretch' },
  saying: { fontSize: '36px', fontWeight: '600', color: Color._000_85 },
  story: { fontSize: '28px', lineHeight: '48px', color: Color._000_65 },
})
