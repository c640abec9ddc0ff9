/*
 * Draws one search hit as a list row, with a separate cell for people and institutes, for articles
 * and for news. The table hitKinds joins each hit type to its cell and to the function that gives
 * its list key, so a list can look up both by type. A press on a master or article cell first
 * records the click and then navigates by the hit's id. A news cell opens nothing and offers
 * sharing instead.
 */
import { memo, type ComponentType } from 'react'
import { View } from 'react-native'
import type { ArticleHit, MasterHit, NewsHit } from '@/api/answers/search'
import { Color } from '@/components/Color'
import { orderTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { getLcsShareInfo } from '@/features/share/lcsShareInfo'
import { ShareCom } from '@/features/share/ShareCom'
import { NavigationService } from '@/navigation/NavigationService'
import type { TabHits } from '@/slices/search'
import { HighlightText, withoutMarks } from './HighlightText'
import { record } from './searching'

/**
 * Two of the master types share one badge. A new master type needs an entry here, as badgeOf looks
 * the type up directly.
 */
const badges = { MASTER: 'master', MASTER_TYPE_DEFAULT: 'master', LCS: 'lcs' } as const

/**
 * An institute gets its badge whatever its masterType holds. A master without a masterType gets
 * none, while one with "LCS" gets "lcs".
 */
function badgeOf({ userType, masterType }: MasterHit) {
  if (userType === 'UserTypeInstitute') return 'organization'
  return userType === 'UserTypeMaster' && masterType ? badges[masterType] : undefined
}

/**
 * As memo compares props shallowly, a row renders again only when its item is another object; a
 * hit changed in place would keep its old look.
 */
const SearchMasterCell = memo(function SearchMasterCell({ item }: { item: MasterHit }) {
  const { uid } = item
  // Whatever is not a master is treated as an institute from here on, in the text and in the
  // navigation.
  const isPerson = item.userType === 'UserTypeMaster'

  function open() {
    record({ MasterClick: String(uid) })
    // The same uid serves both screens, but CompanyInfo expects it under the name instituteId.
    if (isPerson) NavigationService.navigate('MasterIndex', { uid })
    else NavigationService.navigate('CompanyInfo', { instituteId: uid })
  }

  // The line on best fields appears for masters other than "LCS". If bestFields is missing, its
  // label stands alone rather than followed by "undefined".
  return (
    <Touchable style={[styles.cell, styles.person]} onPress={open}>
      <Avatar identityType={badgeOf(item)} imgUri={item.avatar} avatarSize="110px" tagSize="24px" />
      <View style={styles.about}>
        <HighlightText string={item.username} style={styles.name} />
        <HighlightText string={item.briefIntro} style={styles.intro} />
        {isPerson && item.masterType !== 'LCS' && (
          <HighlightText string={`擅长领域：${item.bestFields ?? ''}`} style={styles.intro} />
        )}
      </View>
    </Touchable>
  )
})

/**
 * The author's name falls back with ||, so an empty masterName, and not just a missing one, gives
 * way to the institute's name.
 */
const SearchArticleCell = memo(function SearchArticleCell({ item }: { item: ArticleHit }) {
  const { articleId } = item

  function open() {
    record({ ArticleClick: String(articleId) })
    NavigationService.navigate('ArticleDetail', { articleId })
  }

  return (
    <Touchable style={styles.cell} onPress={open}>
      <HighlightText string={item.title} style={styles.title} />
      <View style={styles.footer}>
        <Icon name={item.articleType === 'INSTITUTE' ? 'organization' : 'master'} size="tiny" />
        <HighlightText string={item.masterName || item.instituteName} style={styles.note} />
      </View>
    </Touchable>
  )
})

/**
 * The row shows the content as it came, but the shared text goes through withoutMarks first, so
 * that the marks meant for HighlightText stay out of it.
 */
const SearchNewsCell = memo(function SearchNewsCell({ item }: { item: NewsHit }) {
  const { newsId, content, newsTime } = item
  return (
    <View style={styles.cell}>
      <HighlightText string={content} style={styles.flash} />
      <View style={styles.footer}>
        <Text style={styles.note}>{orderTimeFormat(newsTime)}</Text>
        <ShareCom
          needLogin
          data={{ content: withoutMarks(content), newsId, time: newsTime }}
          getLcsShareInfo={() => getLcsShareInfo(newsId, { isSearchHit: true })}
          shareIcon="home_shareNews"
          shareIconSize={{ width: '26px', height: '26px' }}
        />
      </View>
    </View>
  )
})

/**
 * Just the tabs that list a single kind of hit; "all" and "shop" have no entry in hitKinds.
 */
export type HitType = 'master' | 'article' | 'news'

interface HitKind<Hit> {
  Cell: ComponentType<{ item: Hit }>
  keyOf(hit: Hit): string
}

/** The cell and the key for the hits of each type. */
export const hitKinds: { [Type in HitType]: HitKind<TabHits[Type]> } = {
  master: { Cell: SearchMasterCell, keyOf: ({ uid }) => String(uid) },
  article: { Cell: SearchArticleCell, keyOf: ({ articleId }) => String(articleId) },
  news: { Cell: SearchNewsCell, keyOf: ({ newsId }) => String(newsId) },
}

/**
 * In the footer, note takes up the free width, which pushes the share button of a news cell to the
 * right edge.
 */
const styles = StyleSheet.create({
  cell: {
    gap: '20px',
    padding: '30px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  person: { flexDirection: 'row', alignItems: 'center' },
  about: { flex: 1 },
  name: { marginBottom: '8px', fontSize: '30px', lineHeight: '38px', fontWeight: '600' },
  intro: { fontSize: '22px', lineHeight: '30px', color: Color.lightTextColor },
  title: { fontSize: '30px', lineHeight: '42px', fontWeight: '600' },
  flash: { fontSize: '26px', lineHeight: '38px' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: '8px' },
  note: { flex: 1, fontSize: '22px', color: Color.descTextColor },
})
