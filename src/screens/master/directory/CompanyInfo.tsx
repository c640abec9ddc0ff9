/*
 * Draws an institution's page: picture, logo and intro on top, then its modules, each a banner
 * that opens a web page or a section of articles. CompanyInfo turns the route's param into an id
 * and mounts Institution under it as the key. Institution has the detail fetched into masterObj
 * and reads it back from there, so the first load and a refresh reach the page the same way. The
 * scroll offset drives the header that lies over the content.
 */
import { Image } from 'expo-image'
import { Animated, View } from 'react-native'
import type { Article } from '@/api/answers/article'
import type { InstitutionModule } from '@/api/answers/institution'
import companyIcon from '@/assets/companyIcon.png'
import sky from '@/assets/sky.png'
import { Color } from '@/components/Color'
import { HeaderOpacity } from '@/components/headers/HeaderOpacity'
import { HeaderStatusBar, PageHeader } from '@/components/headers/PageHeader'
import Icon from '@/components/icons/Icon'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BOTTOM_INSET, HEADER_HEIGHT } from '@/components/screenMetrics'
import { scrollDefaults } from '@/components/ScrollView'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NewsItem } from '@/features/articles/NewsItem'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useScrollOffset } from '@/platform/scrollOffset'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'

/**
 * Given both to useScrollOffset and to HeaderOpacity, which have to agree on the distance. It is
 * slightly less than the picture's height of 250 units.
 */
const SOLID_BAR_OFFSET = px(240)
/** How many of a section's articles the page itself shows. */
const PREVIEWED_ARTICLES = 3

/**
 * Defined outside the components, so the articles get the same function on every render.
 */
const pushArticle = ({ articleId }: Article) => NavigationService.push('ArticleDetail', { articleId })

/** An institution's page. */
export default function CompanyInfo({ route }: ScreenProps<'CompanyInfo'>) {
  // A param that yields no text ends up as an undefined id in useRecordLoad.
  const instituteId = textParam(route.params.instituteId) ?? ''
  // The next institution's page starts at its top.
  return <Institution key={instituteId} instituteId={instituteId} />
}

function Institution({ instituteId }: { instituteId: string }) {
  const institution = useStore((state) => entry(state.masterObj, instituteId))
  // One flag for the whole slice, not one for each institution.
  const refreshing = useStore((state) => state.masterObj.refreshing)
  const [scrollY, onScroll] = useScrollOffset(SOLID_BAR_OFFSET)
  const dispatch = useDispatch()
  const { placeholder } = useRecordLoad({
    id: instituteId || undefined,
    request: (onRefused) => Actions.masterObj.fetchMasterDetail({ instituteId, showLoading: true, onRefused }),
  })

  // Unlike the first load it passes no onRefused and no showLoading; the spinner follows the
  // slice's refreshing flag.
  const refresh = () => void dispatch(Actions.masterObj.fetchMasterDetail({ instituteId, refresh: true }))

  // The directory's rows read the same masterObj entries, so a record may be there before its
  // detail is. Testing the record alone could draw a page without modules.
  if (!institution?.isDetail) {
    return (
      <>
        <PageHeader />
        {placeholder}
      </>
    )
  }

  // HeaderOpacity comes after the scroll view in order to be drawn over it, and the refresh
  // spinner is moved down by the header's height to stay visible. An empty picture or logo falls
  // back to a bundled image. Modules are keyed by position, which works because Module keeps no
  // state.
  return (
    <>
      <HeaderStatusBar />
      <Animated.ScrollView
        {...scrollDefaults}
        scrollEventThrottle={10}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={refreshing} progressViewOffset={HEADER_HEIGHT} onRefresh={refresh} />
        }
        onScroll={onScroll}
      >
        <View style={styles.top}>
          <Image source={institution.picture || sky} style={styles.picture} />
          <Image source={institution.logo || companyIcon} style={styles.logo} />
          <Text style={styles.name}>{institution.name}</Text>
          <Text style={styles.intro}>{institution.intro}</Text>
        </View>
        {rowsOf(institution.detail).map((module, index) => (
          <Module key={index} module={module} />
        ))}
      </Animated.ScrollView>
      <HeaderOpacity yOffset={scrollY} imageH={SOLID_BAR_OFFSET} title={institution.name} />
    </>
  )
}

/**
 * BANNER_TYPE is the one type tested for. Every other type is taken as a section of articles, so
 * an unfamiliar one shows up only if it carries a list with rows.
 */
function Module({ module }: { module: InstitutionModule }) {
  if (module.moduleType === 'BANNER_TYPE') {
    // The routeKey of a banner is used as the address of the web page, and its name as both header
    // title and accessibility label.
    const { picUrl, routeKey: uri, moduleName: title } = module
    // Returning null also saves the gap, since the 30 unit margin belongs to the element itself.
    if (!picUrl) return null
    return (
      <Touchable
        aria-label={title}
        activeOpacity={0.9}
        style={styles.module}
        onPress={() => NavigationService.push('WebView', { source: { uri }, headerProps: { title } })}
      >
        <Image source={picUrl} style={styles.banner} />
      </Touchable>
    )
  }

  const { moduleId, moduleName, list } = module
  const articles = rowsOf(list?.list)
  // A section without rows is left out together with its title.
  if (articles.length === 0) return null
  // The link to the full list depends on the server's total, not on the rows at hand: a total of 3
  // hides it, 4 shows it. The rows themselves are drawn as they came, as PREVIEWED_ARTICLES serves
  // this comparison only.
  return (
    <View style={styles.module}>
      <NewListTitle
        title={moduleName}
        showAll={(list?.total ?? 0) > PREVIEWED_ARTICLES}
        onShowAll={() => NavigationService.navigate('InsArticleList', { moduleId, moduleName })}
      />
      {articles.map((article) => (
        <NewsItem key={article.articleId} showTime topicData={article} goArticleDetail={pushArticle} />
      ))}
    </View>
  )
}

/**
 * The title takes the free width and is cut to one line, so a long name cannot push the link out
 * of the row.
 */
function NewListTitle({ title, showAll, onShowAll }: { title: string; showAll: boolean; onShowAll(): void }) {
  return (
    <View style={styles.titleRow}>
      <View style={styles.titleBar} />
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {showAll && (
        <Touchable hitSlop={slop(30)} style={styles.all} onPress={onShowAll}>
          <Text style={styles.allText}>全部</Text>
          <Icon name="allArrow" size={{ width: '42px', height: '42px' }} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * The logo lies over the picture's lower edge: it starts at 170 and ends at 338, while the picture
 * ends at 250. The picture's margin of 124 puts the name at 374, which is 36 below the logo.
 * Change these numbers together.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET + px(30) },
  top: {
    paddingBottom: '44px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  picture: { height: '250px', marginBottom: '124px' },
  logo: {
    position: 'absolute',
    top: '170px',
    width: '168px',
    height: '168px',
    alignSelf: 'center',
    borderWidth: '6px',
    borderRadius: '24px',
    borderColor: Color.card,
    backgroundColor: Color.card,
  },
  name: { marginHorizontal: '60px', fontSize: '36px', fontWeight: 'bold', textAlign: 'center', color: Color._000_85 },
  intro: {
    marginTop: '16px',
    marginHorizontal: '60px',
    fontSize: '24px',
    lineHeight: '40px',
    textAlign: 'center',
    color: Color.lightTextColor,
  },
  module: { marginTop: '30px' },
  banner: { height: '240px', backgroundColor: '#E5E5E5' },
  titleRow: {
    height: '144px',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '16px',
    paddingHorizontal: '30px',
    backgroundColor: '#FDFDFD',
  },
  titleBar: { width: '6px', height: '32px', borderRadius: '4px', backgroundColor: Color.themeColor },
  title: { flex: 1, fontSize: '32px', fontWeight: '800', color: Color.defaultTextColor },
  all: { flexDirection: 'row', alignItems: 'center', gap: '10px' },
  allText: { fontSize: '24px', color: Color.lightTextColor },
})
