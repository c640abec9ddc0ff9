/*
 * Lists the user's drafts, which can be opened in the editor or deleted one by one, and offers a
 * header button that clears them all. The screen holds the id of the row that is swiped open and
 * passes each row a flag and the setter, so rows open and close through this one state. Deleting
 * and clearing both ask first and then go through the store, whose draft list also decides the
 * state of the header button.
 */
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { Article } from '@/api/answers/article'
import { Color } from '@/components/Color'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import { SwipeRow } from '@/components/lists/SwipeRow'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { OwnArticles } from './OwnArticles'
import { PillButton } from './PillButton'
import { plainText } from './plainText'

export default function DraftBox() {
  // Undefined means that all rows are closed. One id, rather than a flag in each row, allows at
  // most one open row: with draft 7 open, swiping draft 9 sets 9, and draft 7 gets isOpen false.
  const [openId, setOpenId] = useState<number>()
  useClearButton()

  return (
    <OwnArticles
      articleType="MASTER_DRAFT"
      renderItem={({ item }) => <Draft draft={item} isOpen={item.articleId === openId} setOpenId={setOpenId} />}
      ItemSeparatorComponent={Gap}
      onScroll={() => setOpenId(undefined)}
    />
  )
}

/** "清空" appears with the first draft, and is disabled while there are no drafts. */
function useClearButton() {
  // Either sign is enough: a total of 0 with one item in the list still counts as having drafts.
  const hasDrafts = useStore(({ articleMasterList: { draft } }) => Boolean(draft.total || draft.list?.length))
  const [isShown, setShown] = useState(false)
  // Set while rendering, so React renders again at once without first showing the header without
  // its button. The isShown check stops this from looping, and since nothing sets it back, the
  // button stays after the last draft is gone.
  if (hasDrafts && !isShown) setShown(true)

  async function clear() {
    if (!(await confirm({ title: '确认清空吗？' }))) return
    await dispatchAndWait(Actions.article.articleMasterDeleteAllDraft('MASTER_DRAFT'))
  }

  useHeader({ right: isShown && <PillButton text="清空" disabled={!hasDrafts} onPress={clear} /> })
}

interface DraftProps {
  draft: Article
  isOpen: boolean
  /**
   * Undefined closes whichever row is open.
   */
  setOpenId(articleId: number | undefined): void
}

/**
 * The memo pays off because setOpenId is a state setter, whose identity never changes. When a row
 * opens or closes, rows whose draft and isOpen stay the same skip the render.
 */
const Draft = memo(function Draft({ draft, isOpen, setOpenId }: DraftProps) {
  function write() {
    // Closes any open row first, so that none is found open on the return from the editor.
    setOpenId(undefined)
    NavigationService.navigate('WriteArticle', { articleData: draft, navFrom: 'draftList' })
  }

  // Runs from the swiped button and from the screen reader's action, so the row may well be closed
  // when it starts.
  async function remove() {
    const isConfirmed = await confirm({ title: '确认删除吗？' })
    // Comes before the answer is looked at, so a refusal also puts the delete button away.
    setOpenId(undefined)
    if (isConfirmed) await dispatchAndWait(Actions.article.articleMasterDelete(draft.articleId, 'MASTER_DRAFT'))
  }

  return (
    <SwipeRow
      isOpen={isOpen}
      onOpenChange={(opens) => setOpenId(opens ? draft.articleId : undefined)}
      actionsWidth={px(148)}
      actions={
        <Touchable activeOpacity={0.8} disabled={!isOpen} style={styles.remove} onPress={remove}>
          <Text style={styles.removeText}>删除</Text>
        </Touchable>
      }
    >
      <Touchable
        activeOpacity={0.8}
        // A screen reader cannot swipe.
        accessibilityActions={[{ name: 'delete', label: '删除' }]}
        style={styles.draft}
        onAccessibilityAction={remove}
        onPress={write}
      >
        <Text numberOfLines={1} style={styles.title}>
          {draft.title}
        </Text>
        <Text numberOfLines={2} style={styles.brief}>
          {plainText(draft.brief)}
        </Text>
        <Text style={styles.time}>{dayTimeFormat(draft.updateTime)}</Text>
      </Touchable>
    </SwipeRow>
  )
})

/**
 * Declared outside the screen to keep one identity; a component created on each render would make
 * the list mount its separators anew.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  draft: { height: '286px', justifyContent: 'space-between', padding: '30px', backgroundColor: Color.card },
  title: { minHeight: '48px', fontSize: '32px', lineHeight: '48px', fontWeight: '700', color: Color.defaultTextColor },
  brief: { minHeight: '88px', fontSize: '26px', lineHeight: '44px', color: Color.descTextColor },
  time: { fontSize: '24px', color: Color.lightTextColor },
  remove: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FF575D' },
  removeText: { fontSize: '32px', fontWeight: '700', color: Color._fff },
  gap: { height: '20px' },
})
