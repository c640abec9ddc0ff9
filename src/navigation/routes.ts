/*
 * Describes the app's screens in two tables with the same keys: `Routes` says which parameters a
 * route takes, and `screens` how its code is loaded, which navigator holds it, what its header
 * shows and what a link may do with it. The mapped type of `screens` binds the two, so a route
 * that is added to one table and not to the other does not compile. The imports at the top are
 * types and vanish from the built code; a screen's own code comes in when its `load` is called.
 * The drawer's content has a loader of its own, since it is no route.
 */
import type { ParamListBase } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import type { Certificate, Education, WorkExperience } from '@/api/answers/adviser'
import type { Article } from '@/api/answers/article'
import type { Application } from '@/api/answers/certification'
import type { ContentType, ForwardRow, Poster, SharedContent, ViewRow } from '@/api/answers/ifa'
import type { EditorPicture, PostingParams } from '@/api/richTextImages'
import type { Linkable } from '@/features/products/goProductDetail'
import type { OwnPoster, ShareContent } from '@/features/share/ShareItem'
import type { Binding } from '@/features/signIn/accounts'
import type { SearchScope } from '@/screens/home/search/searchTabs'
import type { Applicant } from '@/screens/master/certification/AuthType'
import type { PageStyle } from '@/screens/master/editor/cardFields'
import type { ExpPageType } from '@/screens/master/editor/experiences'
import type { ChooserParams } from '@/screens/product/comparison/ChooseList'
import type { NextPageState, ProductRecord, ShopProductUIState } from '@/screens/shop/editor/customProduct'
import type { HeaderProps } from '@/screens/web/webHeader'
import type { SignResult } from '@/slices/rmSign'

/** One visitor and one share. */
interface VisitParams {
  /**
   * Both ids of the visitor may be absent, so a screen cannot count on knowing who it was. The
   * share is always named.
   */
  unionId?: string
  openId?: string
  /**
   * Ids have this double type throughout the table: our own code passes 12, a link gives '12'. The
   * two are not equal under `===`, so bring both sides to one kind first, for example with
   * `textParam`.
   */
  shareId: number | string
}

/** The parameters of every screen. Those that come from a link are texts. */
export interface Routes {
  /**
   * `undefined` stands for a route without parameters. The type binds our own code only: a link
   * with a query can still deliver some, which such a screen ignores by not reading them.
   */
  Splash: undefined
  Welcome: undefined

  // login
  ServicePrivacy: undefined
  Register: undefined
  Privacy: undefined
  Community: undefined
  InfoConsent: undefined
  MasterIdentify: undefined
  MasterSupervise: undefined
  ACNSAgreement: undefined
  /**
   * The flags are typed for our own callers. A link that opens this route gives 'true' or '1'
   * instead, which `flagParam` reads as on.
   */
  SmsSignIn: Binding & { bindMobile?: boolean; showWx?: boolean; showApple?: boolean }
  /**
   * The same agreement as `Register`, under a second name. A route has one place in `screens`, so
   * showing it inside the sign-in stack as well takes an entry of its own. The same goes for
   * `SignPrivacy`.
   */
  SignRegister: undefined
  SignPrivacy: undefined
  /**
   * The step after `SmsSignIn` in its stack. `account` is required and has no default, so the
   * opener has to know it already; see `inner` in `screens`.
   */
  Token: { account: string; delay?: number | string; bindMobile?: boolean }

  // web
  WebView: { source?: { uri?: string }; headerProps?: HeaderProps; unlockOrientations?: boolean; timedId?: string }
  ActSub: { href?: string }
  Act625: undefined
  Poster: undefined
  /**
   * `Partial` makes each field of the poster optional too: that `posterItem` is there says nothing
   * about what it contains.
   */
  PosterShare: OwnPoster & { posterItem?: Partial<Poster> }

  // home
  Home: undefined
  Focus: undefined
  /**
   * `SearchResult` and `Search` take the same scope, so one can hand its parameters to the other
   * unchanged.
   */
  SearchResult: SearchScope
  Search: SearchScope & { hideValue?: boolean | string }

  // article
  InsightList: undefined
  SceneArticleList: undefined
  ArticleDetail: { articleId: number | string }
  /**
   * The id is optional here and required in `ArticleDetail`, so code that serves both screens has
   * to handle the case without one.
   */
  OnlyShareArticleDetail: { articleId?: number | string }
  /**
   * `txt` is the text that the form starts with. Going back to exactly that text counts as no
   * change, and leaving then asks nothing.
   */
  AddOpinion: {
    articleId: number | string
    txt?: string
    isReview?: boolean | string
    /**
     * A function can be passed between screens in memory but not written into a link, which is why
     * callbacks are optional in most routes. Where a link can open the screen, `functionParam`
     * sorts out a text that stands in the callback's place.
     */
    callback?: (opinion: string) => void
  }
  ArticleMasterList: undefined
  ArticleDraftList: undefined
  /**
   * Both parameters are for our own code. `linkParams` in `screens` is empty for this route, so a
   * link opens the form without them.
   */
  WriteArticle: { articleData?: Partial<Article>; navFrom?: 'articleList' | 'draftList' }
  /**
   * The second step accepts everything that the first one was given, so `articleData` and
   * `navFrom` can be handed on. A parameter that is added to `WriteArticle` is accepted here at
   * once.
   */
  PostArticle: Routes['WriteArticle'] &
    Partial<PostingParams> & {
      /**
       * A plain number, unlike most ids in this table: the route is `inner`, so no link can turn
       * it into a text.
       */
      articleId?: number
      title?: string
      contentHtml?: string
      imgUriList?: readonly EditorPicture[]
    }

  // client
  Client: undefined
  /**
   * The content's fields are optional and the id is not. A link may carry no more than
   * `shareId=12`, so the screen must be able to start from the id alone.
   */
  ShareDetail: Partial<SharedContent> & { shareId: number | string }
  /**
   * Three sources in one type: what was shared, who looked at it in which share, and the row of
   * the list that was tapped. Only `shareId` is sure to be there.
   */
  BrowseDetail: Partial<SharedContent> & VisitParams & { visitorInfo?: Partial<ViewRow> }
  /**
   * The row is a `ForwardRow` here and a `ViewRow` in `BrowseDetail`. The parameter has the same
   * name in both, so a row passed to the wrong screen is easily overlooked when the fields that
   * they share agree.
   */
  ForwardDetail: VisitParams & { uid?: string; visitorInfo?: Partial<ForwardRow> }
  ShareTracker: undefined
  /**
   * `Partial` also covers `VisitParams`, so here even `shareId` may be missing, unlike in
   * `BrowseDetail` and `ForwardDetail`. No single parameter is guaranteed.
   */
  VisitorDetail: Partial<SharedContent> &
    Partial<VisitParams> & { uid?: string; initialPage?: number | string; contentTypeFrom?: ContentType }
  /**
   * The opener hands over a total that it already has. It may be absent or a text, as in the two
   * lists below, so it is read with `numberParam` before any sum or comparison.
   */
  VisitorsList: { visitorTotal?: number | string }
  ViewsList: { viewTotal?: number | string }
  ForwardList: { forwardTotal?: number | string }
  ShareArticles: undefined
  ArticleForward: { sceneId?: number | string }
  ReceiveVisitors: undefined
  ReceiveVisitorsExplain: undefined
  ReceiveVisitorsDetail: { activityId: number | string }
  ClueList: { onFetched?: () => void }
  ImportHelp: undefined
  bindRelationship: { channel?: string }
  NoticeScreen: undefined
  ClientSearch: undefined
  ClientInfo: { uid?: string; unionId?: string }
  AuthScreen: undefined
  SignStep: undefined
  ACNScreen: undefined
  /**
   * The key and the imported type have the same name without getting in each other's way, because
   * a property name is not a reference to a type.
   */
  SignResult: { result?: SignResult }

  // master
  Master: undefined
  MasterList: { listType?: string }
  MasterIndex: { uid: number | string }
  /**
   * `isEdit` may arrive as `true`, `1`, `'1'` or `'true'`, and `flagParam` takes these four for
   * on. A bare truth test would go wrong with `'0'` and `'false'`, since a text that is not empty
   * is truthy.
   */
  MasterInfo: { uid: number | string; isEdit?: boolean | number | string }
  MasterInfoEdit: { uid: number | string; intro?: string }
  CompanyInfo: { instituteId: number | string }
  InsArticleList: { moduleId: number | string; moduleName?: string }
  /**
   * For a link with `initialPage=2`, `numberParam` gives 2; for `initialPage=abc` it gives
   * undefined, and a default has to step in. The number is not checked against the count of pages,
   * here or in the other routes with this parameter.
   */
  CardEdit: { initialPage?: number | string }
  /**
   * One editor for different fields. `type` says which field it is, and the current content comes
   * as a single text in `value` or as a list in `byValue`. The compiler does not tie these to each
   * other, so the caller has to pass those that belong together.
   */
  CFPInfoEdit: { title: string; type: string; value?: string; pageStyle?: PageStyle; byValue?: readonly string[] }
  CFPInfoRichEdit: { title: string; value?: string }
  CardShareStyle: { cardShareType?: string }
  PecEdit: { pec?: readonly Certificate[] }
  /**
   * Work and education share one form. Both items are optional, and the compiler does not check
   * that the one passed fits `type`.
   */
  ExpEdit: { type: ExpPageType; workExpItem?: WorkExperience; eduExpItem?: Education }
  Authentication: undefined
  FileImage: undefined
  CertificationAudit: { initialPage?: number | string }
  /**
   * `Omit` takes two fields out of the application before the applicant's own fields and an
   * optional `mobile` are added. Code that passes a whole `Application` on must supply what
   * `Applicant` requires as well.
   */
  CertificationDetail: Omit<Application, 'nickname' | 'mobileMask'> & Applicant & { mobile?: string }
  CertificationReject: Applicant
  /**
   * `name` is taken out and the optional `nickName` takes its place, so the parameters of
   * `CertificationReject` cannot be passed on here as they are and still carry the name.
   */
  CertificationAgree: Omit<Applicant, 'name'> & { nickName?: string }
  /**
   * `onSave` hands the new name back to the screen that asked for it. This route is not `inner`:
   * opened by a link, the form has nobody to tell, and the callback is absent.
   */
  CreateOrganization: { onSave?: (name: string) => void }

  // news
  /** `source` is "act" for a visit from the red-packet campaign. */
  MorningPage: { morningPaperId: number | string; source?: string }
  /** `dataSource` is "china", "oversea" or "marketReview"; `title` is that of the page being shared. */
  MorningPageShareSetting: { dataSource?: string; title?: string }
  /**
   * Unlike the page that it belongs to, this form requires `iconType` and `startTitle`; only
   * `dataSource` may be left out.
   */
  ShareInfoEdit: { dataSource?: string; iconType: string; startTitle: string }
  MarketReview: { marketReviewId: number | string }
  BedtimeClass: { bedtimeClassId: number | string; title?: string }
  /** The tab that opens first: "select", "news" or a scene's id. */
  News: { sceneId?: number | string }
  NewsDetail: { newsId: number | string }
  NewsList: undefined
  BedTimeList: { categoryId?: number | string }

  // pay
  ConsultResult: { masterName?: string }
  /**
   * `completeTo` is either a function to call or the name of a route to open. Tell them apart with
   * `typeof`: `functionParam` returns undefined for a route name, which must not be mistaken for a
   * missing parameter, as this one is required.
   */
  PayProcessing: { serviceType?: 'consult' | 'quota' | 'eavesdrop'; completeTo: (() => void) | RouteName }
  /**
   * The callback takes a number, while the parameter `payResult` may be a text, so it has to be
   * converted before it is handed on. Here `completeTo` is never a route name, unlike in
   * `PayProcessing`.
   */
  PayResult: { type: number | string; payResult: number | string; completeTo?: (payResult: number) => void }
  Asset: undefined
  /**
   * Serial numbers are typed as texts only. Do not send them through `numberParam`: '007' would
   * become 7, and a long one would lose its last digits beyond the integers that a number holds
   * exactly.
   */
  AssetDetail: { coinSerialNo: string }
  AssetRecord: undefined
  AssetHelp: undefined
  Withdraw: undefined
  Cash: undefined
  CashDetail: { bonusSerialNo: string }
  /** After a withdrawal, not a payment. */
  PaymentResult: { amtE2: number | string; createTime?: number | string }
  MyCoupon: undefined
  NoPassReason: { reason?: string }

  // community
  Topic: undefined
  /**
   * A flag that a link leaves out reads as off, since `flagParam(undefined)` is false.
   */
  TopicDetail: { topicId: number | string; stickHotCmtSec?: boolean | string }
  TopicCommentList: { topicId: number | string; topicTitle?: string }
  ReplyCommentList: {
    commentId: number | string
    commentType: string
    outerId?: number | string
    orderBy?: string
    showLike?: boolean | string
    /**
     * With `canReply=false` in a link the value is the text 'false', which `flagParam` reads as
     * off. A missing value and an explicit "no" only differ before that call, so a default has to
     * be applied to the raw value.
     */
    canReply?: boolean | string
    highlightCommentId?: number | string
    stickCommentId?: number | string
  }
  /**
   * Spelled `callBack` here and `callback` in `AddOpinion`. The keys are case-sensitive, so
   * copying a call from one route to the other does not work without changing the name.
   */
  CommunityIndex: { callBack?: () => void }
  MyCommunity: undefined
  CommunityDetail: { communityId: number | string }
  /**
   * Two ids lead to the comment, and both are required. The two optional ids name further comments
   * and may be given independently of each other.
   */
  CommunityComment: {
    communityId: number | string
    commentId: number | string
    highlightCommentId?: number | string
    stickCommentId?: number | string
  }
  AddCommunity: { onSuccess?: () => void }

  // college
  KezCollege: undefined
  InvitationCard: { data: ShareContent }
  CourseShare: undefined
  KezCourse: undefined
  KezCourseList: { categoryId?: number | string }
  KezCourseDetail: { courseId: number | string }
  /**
   * The course is required and the lesson optional; in `KezLessonDetail` it is the other way
   * round. The parameters of one are therefore not enough for the other unless both ids are known.
   */
  KezCoursePlay: { courseId: number | string; lessonId?: number | string; freeTry?: boolean | string }
  KezLessonDetail: { lessonId: number | string; courseId?: number | string; showSelection?: boolean }

  // course
  Course: undefined
  MicroCourse: { courseId: number | string; isAutoPlay?: boolean; from?: string; isLandscape?: boolean }
  MyCourse: undefined
  /**
   * Neither the lesson nor the tab is required, so the course's id alone opens the screen.
   * `selectTab` is typed as a number, but a link would give it as a text.
   */
  CourseDetail: { courseId: number | string; selectedLessonId?: number | string; selectTab?: number }
  CourseLessonDetail: {
    courseId: number | string
    lessonId: number | string
    /** Hides the links back to the course. */
    fromCourseDetail?: boolean
    isAutoPlay?: boolean
    fromHomePage?: boolean
  }
  LectureNotes: { microContent?: string }
  CourseList: { initialPage?: number | string }
  ActivityCourse: undefined
  Calendar: { courseId: number | string; classId?: number | string }
  /**
   * Builds on `ClockIn`, which is declared below; the order of the keys makes no difference to a
   * type. The form accepts all of that screen's parameters, `fetchData` included, and adds a title
   * and a content to start with.
   */
  WriteAssignment: Routes['ClockIn'] & { workTitle?: string; workContent?: string }
  ClockIn: {
    courseId: number | string
    lessonId: number | string
    /** The day on which the user can check in for the lesson, in seconds. */
    punchDate?: number | string
    /** Reloads the lesson screen beneath. */
    fetchData?: (ids: { courseId: number; lessonId: number }) => unknown
  }
  Graduate: undefined

  // product
  Product: undefined
  ProductOrderManage: undefined
  DomesticInsureManage: undefined
  OverseasPropertyManage: undefined
  DomesticInsureList: undefined
  OverseasPropertyList: undefined
  /**
   * Four further detail routes refer to this type: dividend, medical, life and accident. A
   * parameter that is changed here changes for all five screens, so each of them has to be looked
   * at.
   */
  CriticalIllnessInsureDetail: { insureId: number | string; insureType?: string }
  DividendDetailInsureDetail: Routes['CriticalIllnessInsureDetail']
  /**
   * Everything about the first product is optional, so the comparison can also be opened with
   * nothing chosen yet.
   */
  Contrast: { insureId?: number | string; insureName?: string; insureType?: string; dividendType?: string }
  ContrastResult: {
    /**
     * In a link a list is written `insureIdList[]=1&insureIdList[]=2`, which `qs` parses to `['1',
     * '2']`. A plain `insureIdList=1` gives the text '1' and no list, and looping over a text goes
     * through its characters.
     */
    insureIdList: readonly (number | string)[]
    insureType?: string
    recordId?: number | string
    initialPage?: number | string
  }
  InsureScreen: undefined
  ProductList: undefined
  /**
   * The three names are checked in our own code only. A link can carry any other text, so the
   * screen needs a case for a value that it does not know.
   */
  ProductExplain: { pointId?: 'domestic' | 'plan' | 'counsel' }
  ProductProposal: {
    generatePlanUrl?: string
    planShareTitle?: string
    planShareSubTitle?: string
    planShareImageUrl?: string
  }
  /**
   * `Linkable` comes from the code that picks a product's detail screen. `EstateDetail` and
   * `ProductDetail` build on it too, each with an id under its own name: `insureId`, `estateId`
   * and `productId` cannot stand in for one another.
   */
  DomesticDetail: Linkable & { insureId?: number | string }
  MedicalDetail: Routes['CriticalIllnessInsureDetail']
  LifeDetail: Routes['CriticalIllnessInsureDetail']
  AccidentDetail: Routes['CriticalIllnessInsureDetail']
  EstateDetail: Linkable & { estateId?: number | string; title?: string }
  /**
   * `source` is a record with the address in it. In a query that is written `source[uri]=…`, which
   * `qs` turns into the same shape; `source=…` would give a bare text.
   */
  smProductDetail: { source: { uri: string }; productId?: string; reserveId?: string; productName?: string }
  /**
   * Has the same `source` as the route above, but optional: the fund's id, its name and the page
   * may each be missing.
   */
  MutualDetailScreen: { fundId?: string; shortName?: string; source?: { uri: string }; title?: string }
  ProductWebView: { source: { uri: string }; title?: string }
  FerroTab: undefined
  /**
   * The chooser's file declares its own parameters, so they change there and not in this table.
   */
  AddProductList: ChooserParams

  // shop
  ShopDetail: undefined
  ProductDetail: Linkable & { productId?: number | string }
  /**
   * `showAddPop` may be a text, so read it with `flagParam`: a link with `showAddPop=false` must
   * not count as a yes.
   */
  ShopManage: { showAddPop?: boolean | string; initialPage?: number | string }
  UnShelve: { shopId?: number | string }
  ShopSort: { shopId?: number | string; typeId?: number | string }
  /**
   * `typeId` is the one parameter that a link may set; see `linkParams` in `screens`. The record
   * to edit, the callback and the switch for the template come from our own code alone.
   */
  AddCustomProduct: {
    typeId?: number | string
    product?: ProductRecord
    successCallback?: () => void
    disableRecommendTemplate?: boolean | string
  }
  /**
   * The state travels both ways: `lastPageState` brings in what is known so far, with any field
   * possibly missing, and `saveNextPageStateCallBack` returns this page's state to the opener.
   */
  AddOtherIndex: {
    lastPageState?: Partial<ShopProductUIState>
    successCallback?: () => void
    saveNextPageStateCallBack?: (state: NextPageState) => void
  }
  /**
   * The three callbacks connect the template to the screen that opened it, whose panel can still
   * be open beneath. The route is not `inner`, so a link may open it with no more than
   * `templateId`, and each callback has to be checked before it is called.
   */
  TemplateDetail: {
    templateId?: number | string
    panelShowFromOutside?: () => void
    panelClose?: () => void
    useTemplateCallback?: (imported: ShopProductUIState) => void
  }

  // qa
  ConsultationList: undefined
  ConsultationDetail: { consultId: number | string; isHot?: boolean | string }
  /**
   * `uid` is required for the list and optional in `QaOnline`, which can also be opened for a
   * category or with nothing at all.
   */
  QaOnlineList: { uid: number | string; qaStatus?: string; subQaStatus?: string; isFreeMasterId?: boolean | string }
  QaOnline: { uid?: number | string; categoryId?: number | string; isFreeMasterId?: boolean | string }
  CommentsList: { consultId: number | string; title?: string }
  QaDetail: { quotaId: number | string; from?: string }
  /**
   * Here `completeTo` is a function without arguments. The same name takes a payment's result in
   * `PayResult` and may be a route name in `PayProcessing`, so the parameter cannot be handed on
   * between them without a look at its type.
   */
  MyQuestionsList: { tabName?: 'answered' | 'eavesdrop'; completeTo?: () => void }
  QuestionDetail: { orderId: string }
  Consultation: undefined
  MyConsultationDetail: { orderId: string; tagCall?: boolean | string }
  QuickQuestion: undefined
  QuestionResult: { uid: number | string; categoryId?: number | string; completeTo?: () => void }
  /**
   * Only the id is required. Title, price and names are copies that the opener already has, so the
   * screen must allow for each of them being absent.
   */
  ConsultOrder: {
    consultId: number | string
    title?: string
    priceE2?: number | string
    serveTimeDesc?: string
    masterName?: string
  }
  QaRegion: { sceneId?: number | string }
  ConsultRegion: { sceneId?: number | string }
  ServiceManage: undefined

  // workbench
  MasterRecordList: undefined
  MasterTodoList: undefined
  MasterAnswerDetail: { orderId: string }
  MasterServeDetail: { orderId: string; fromMaster?: boolean | string; stickCommentSec?: boolean | string }
  QaManage: undefined
  /**
   * All four are optional, and a link may give the ids and both price limits as texts. Compare the
   * limits as numbers: as texts, '900' is greater than '1000'.
   */
  ConsultEdit: {
    consultId?: number | string
    masterId?: number | string
    minPriceE2?: number | string
    maxPriceE2?: number | string
  }
  /**
   * The id decides which form is meant. A link with another `orderId` does not swap the parameters
   * of the open form: it asks if there are changes, and then opens a fresh form.
   */
  MemoireTip: { orderId: string }
  Purchaser: { orderId: string }

  // my
  MessageCenter: { initialPage?: number | string }
  MessageSetting: undefined
  VisitorInfoSetting: undefined
  WxPushBrief: undefined
  MessageDetail: { msgId: number | string; messageTitle?: string }
  Setting: undefined
  MyFocus: undefined
  Account: undefined
  EditName: { nickname?: string }
  Help: undefined
  HelpAnswer: { question?: string; answerListKey: string }
  FeedBack: undefined
  CompleteInfo: undefined
  RedBag: undefined
  Exchange: undefined

  // activity
  Invite: undefined
  MyPrize: undefined
  /**
   * The address is optional here and required in `Instructions`, so this screen needs something to
   * show without one.
   */
  InviteActivity: { actUrl?: string }
  InviteRecord: undefined
  InviteRule: undefined
  Lottery: undefined
  Rule: undefined
  LimitFree: undefined
  LimitDiscount: undefined
  LcsActivityScreen: { source?: string }
  LcsAnnualReport: undefined
  JoinUs: undefined
  ActLive: undefined
  Instructions: { actUrl: string }
  FeedingLumo: undefined
  InviteOctober: undefined
  AnnualReport: undefined
}

/**
 * The union of all keys above. It exists at compile time only: the name that `parseLink` returns
 * is a plain string and has to be looked up in `screens` before it can count as a route.
 */
export type RouteName = keyof Routes

/**
 * What a screen's component receives. `Name` selects the type of the parameters, so a component
 * written for `Help` cannot read `orderId` without an error from the compiler.
 */
export interface ScreenProps<Name extends RouteName> {
  /**
   * `key` names this one opened screen, whereas `name` is shared by all that are open on the same
   * route. `name` is a plain string, which lets one component serve two routes, as the user
   * agreement does for `Register` and `SignRegister`.
   */
  route: { key: string; name: string; params: Routes[Name] }
  /** For the screen's own events. To open or leave a screen, ask `NavigationService`. */
  navigation: StackNavigationProp<ParamListBase>
}

/** The stacks that open over `AppStack`, each with the screen that it starts with. */
export const modalStacks = {
  SmsSignInStack: 'SmsSignIn',
  ArticlePostStack: 'WriteArticle',
  AddProductListStack: 'AddProductList',
  SearchStack: 'Search',
} as const

/**
 * The stacks' names are taken from `modalStacks`, so a new stack there can be used in `inside`
 * right away. `Main` holds the tabs. The compiler does not check that a stack's first screen also
 * has that stack as its `inside`, so keep the two in step.
 */
export type NavigatorName = 'AppStack' | 'Main' | keyof typeof modalStacks

/** These options apply from the first frame, before the screen's code has loaded. */
export interface ScreenOptions {
  /** The navigator that holds the screen, where that is not `AppStack`. */
  inside?: NavigatorName
  /**
   * The header's fixed title; the screen adds the rest with `useHeader`. `false` is for a screen that has no header,
   * or whose header is part of its content: it lies over a picture, moves with the scroll or holds a search field.
   */
  header?: string | false
  /** The title is 36px instead of 32px. */
  largeTitle?: true
  /** `false`: the screen cannot be swiped away. */
  gestures?: false
  /** A later step of a flow, which trusts its parameters. Only our own code opens it: no link, push or web page. */
  inner?: true
}

/**
 * One entry of the table below. `Name` ties the component and `linkParams` to the route's own
 * parameters. For a route without any, `keyof` yields no name at all, so its list could only be
 * empty.
 */
interface Screen<Name extends RouteName> extends ScreenOptions {
  /**
   * A function and not a promise, so that the import starts when the screen is needed and not when
   * this table is read. The module must have the component as its default export.
   */
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> }>
  /**
   * The only parameters that a link, push or web page can give, for a form that also edits what is already published:
   * a stranger could name any record, and fill in the text that replaces it.
   */
  linkParams?: readonly (keyof Routes[Name])[]
}

/**
 * The paths are written out one by one because a bundler must find them when it builds; a path put
 * together from the route's name could not be resolved. An entry without `header` still has one,
 * whose title the screen sets itself, whereas `header: false` means none. Without `inside`, the
 * screen belongs to `AppStack`.
 */
export const screens: { readonly [Name in RouteName]: Screen<Name> } = {
  Splash: { load: () => import('@/screens/start/Splash'), header: false, gestures: false },
  Welcome: { load: () => import('@/screens/start/Welcome'), header: false, gestures: false },

  // login
  ServicePrivacy: {
    load: () => import('@/screens/login/ServicePrivacy'),
    header: 'Varnolo其他服务协议',
    largeTitle: true,
  },
  Register: { load: () => import('@/screens/login/Register'), header: '用户协议', largeTitle: true },
  Privacy: { load: () => import('@/screens/login/Privacy'), header: 'Varnolo隐私政策', largeTitle: true },
  Community: {
    load: () => import('@/screens/login/agreements/Community'),
    header: 'Varnolo社区公约',
    largeTitle: true,
  },
  InfoConsent: {
    load: () => import('@/screens/login/agreements/InfoConsent'),
    header: '个人信息使用同意函',
    largeTitle: true,
  },
  MasterIdentify: {
    load: () => import('@/screens/login/agreements/MasterIdentify'),
    header: '金牌理财师认证协议',
    largeTitle: true,
  },
  MasterSupervise: {
    load: () => import('@/screens/login/agreements/MasterSupervise'),
    header: 'Varnolo金牌理财师管理办法',
    largeTitle: true,
  },
  ACNSAgreement: { load: () => import('@/screens/login/ACNSAgreement'), header: 'Varnolo合作协议', largeTitle: true },
  SmsSignIn: { load: () => import('@/screens/login/SmsSignIn'), inside: 'SmsSignInStack', header: false },
  SignRegister: {
    // The module of `Register` again, this time inside the sign-in stack. A change to that screen
    // shows in both places, while title and options are set separately in each entry.
    load: () => import('@/screens/login/Register'),
    inside: 'SmsSignInStack',
    header: '用户协议',
    largeTitle: true,
  },
  SignPrivacy: {
    // As above, the module of `Privacy` under a second name. Keep the header the same as there.
    load: () => import('@/screens/login/Privacy'),
    inside: 'SmsSignInStack',
    header: 'Varnolo隐私政策',
    largeTitle: true,
  },
  Token: { load: () => import('@/screens/login/Token'), inside: 'SmsSignInStack', inner: true, header: false },

  // web
  WebView: { load: () => import('@/screens/web/WebView'), largeTitle: true },
  ActSub: { load: () => import('@/screens/web/ActSub'), header: false },
  Act625: { load: () => import('@/screens/web/Act625'), header: false },
  Poster: { load: () => import('@/screens/web/Poster'), header: '海报转发' },
  PosterShare: { load: () => import('@/screens/web/PosterShare'), header: '海报分享' },

  // home
  // Every start shows it, so `app/entry.ts` names its file too.
  Home: { load: () => import('@/screens/home/HomeA'), inside: 'Main' },
  Focus: { load: () => import('@/screens/home/focus/Focus'), header: '关注', largeTitle: true },
  SearchResult: { load: () => import('@/screens/home/search/SearchResult'), header: false },
  Search: { load: () => import('@/screens/home/search/Search'), inside: 'SearchStack', header: false },

  // article
  InsightList: { load: () => import('@/screens/article/InsightList'), header: '金牌理财师见解', largeTitle: true },
  SceneArticleList: { load: () => import('@/screens/article/SceneArticleList'), header: '全部文章', largeTitle: true },
  ArticleDetail: { load: () => import('@/screens/article/ArticleDetail') },
  OnlyShareArticleDetail: { load: () => import('@/screens/article/OnlyShareArticleDetail') },
  AddOpinion: { load: () => import('@/screens/article/AddOpinion'), inner: true, header: '观点编辑' },
  ArticleMasterList: { load: () => import('@/screens/article/ArticleMasterList'), header: '我发表的文章' },
  ArticleDraftList: { load: () => import('@/screens/article/ArticleDraftList'), header: '草稿箱' },
  WriteArticle: {
    load: () => import('@/screens/article/WriteArticle'),
    inside: 'ArticlePostStack',
    linkParams: [],
    gestures: false,
  },
  PostArticle: {
    // Takes the title and the content from the first step as they are, so it stays closed to
    // links. Like that step it cannot be swiped away, and it has no fixed header.
    load: () => import('@/screens/article/PostArticle'),
    inside: 'ArticlePostStack',
    inner: true,
    header: false,
    gestures: false,
  },

  // client
  Client: { load: () => import('@/screens/client/clients/Client'), inside: 'Main' },
  ShareDetail: { load: () => import('@/screens/client/visitors/ShareDetail'), header: '分享详情' },
  BrowseDetail: { load: () => import('@/screens/client/visitors/BrowseDetail'), header: '浏览详情' },
  ForwardDetail: { load: () => import('@/screens/client/visitors/ForwardDetail'), header: '转发详情' },
  ShareTracker: { load: () => import('@/screens/client/visitors/Analytics'), header: '访客分析' },
  VisitorDetail: { load: () => import('@/screens/client/clients/VisitorDetail'), header: '客户详情' },
  VisitorsList: { load: () => import('@/screens/client/visitors/VisitorsList'), header: '访客数' },
  ViewsList: { load: () => import('@/screens/client/visitors/ViewsList'), header: '浏览数' },
  ForwardList: { load: () => import('@/screens/client/visitors/ForwardList'), header: '转发数' },
  ShareArticles: { load: () => import('@/screens/client/forwarding/ShareArticles'), header: '历史转发的文章' },
  ArticleForward: { load: () => import('@/screens/client/forwarding/ArticleForward'), header: '文章转发' },
  ReceiveVisitors: { load: () => import('@/screens/client/acquisition/ReceiveVisitors'), header: '获客活动' },
  ReceiveVisitorsExplain: {
    load: () => import('@/screens/client/acquisition/ReceiveVisitorsExplain'),
    header: '获客活动使用说明',
    largeTitle: true,
  },
  ReceiveVisitorsDetail: { load: () => import('@/screens/client/acquisition/ReceiveVisitorsDetail'), header: false },
  ClueList: { load: () => import('@/screens/client/visitors/ClueListScreen'), header: '访客线索' },
  ImportHelp: { load: () => import('@/screens/client/forwarding/ImportHelp'), header: '导入微信公众号文章' },
  bindRelationship: {
    // With neither a header nor the swipe, the ways out that the navigator normally offers on iOS
    // are gone, so the screen's own content has to provide one.
    load: () => import('@/screens/client/clients/BindRelationshipScreen'),
    header: false,
    gestures: false,
  },
  NoticeScreen: { load: () => import('@/screens/client/rmSign/NoticeScreen'), header: false },
  ClientSearch: { load: () => import('@/screens/client/clients/ClientSearch'), header: '搜索' },
  ClientInfo: { load: () => import('@/screens/client/clients/ClientInfo'), header: '客户信息' },
  AuthScreen: { load: () => import('@/screens/client/rmSign/AuthScreen'), header: '实名认证' },
  SignStep: { load: () => import('@/screens/client/rmSign/SignStep') },
  ACNScreen: { load: () => import('@/screens/client/rmSign/ACNScreen'), header: false },
  SignResult: { load: () => import('@/screens/client/rmSign/SignResult'), inner: true, header: false },

  // master
  Master: { load: () => import('@/screens/master/directory/Master'), header: '金牌理财师' },
  MasterList: {
    load: () => import('@/screens/master/directory/MasterList'),
    header: '全部金牌理财师',
    largeTitle: true,
  },
  MasterIndex: { load: () => import('@/screens/master/card/MasterIndex'), header: false },
  MasterInfo: { load: () => import('@/screens/master/resume/MasterInfo'), header: '个人介绍' },
  MasterInfoEdit: {
    // `inner`, because the text to start with comes as a parameter: the screen takes `intro` for
    // what the opener has just shown.
    load: () => import('@/screens/master/resume/MasterInfoEdit'),
    inner: true,
    header: '个人简介编辑',
    largeTitle: true,
  },
  CompanyInfo: { load: () => import('@/screens/master/directory/CompanyInfo'), header: false },
  InsArticleList: { load: () => import('@/screens/master/directory/InsArticleList'), largeTitle: true },
  CardEdit: { load: () => import('@/screens/master/editor/CardEdit'), header: '名片编辑' },
  CFPInfoEdit: { load: () => import('@/screens/master/editor/CFPInfoEdit'), inner: true },
  CFPInfoRichEdit: { load: () => import('@/screens/master/editor/CFPInfoRichEdit'), inner: true },
  CardShareStyle: { load: () => import('@/screens/master/card/CardShareStyle'), header: '设置名片分享版式' },
  PecEdit: { load: () => import('@/screens/master/editor/PecEdit'), header: '编辑专业证书', inner: true },
  ExpEdit: { load: () => import('@/screens/master/editor/ExpEdit'), inner: true },
  Authentication: { load: () => import('@/screens/master/certification/Authentication'), header: false },
  FileImage: { load: () => import('@/screens/master/certification/FileImage'), header: '上传认证凭证' },
  CertificationAudit: { load: () => import('@/screens/master/certification/CertificationAudit'), header: false },
  CertificationDetail: {
    // Receives the application itself and not just an id, so it depends on an opener that has
    // already fetched it.
    load: () => import('@/screens/master/certification/CertificationDetail'),
    inner: true,
    header: '认证审核',
  },
  CertificationReject: {
    // Reached from our own code with the applicant as its parameters. If it were opened by a link,
    // the decision would rest on whatever the link says.
    load: () => import('@/screens/master/certification/CertificationReject'),
    inner: true,
    header: '选择驳回理由',
  },
  CertificationAgree: {
    load: () => import('@/screens/master/certification/CertificationAgree'),
    inner: true,
    header: '认证审核',
  },
  CreateOrganization: { load: () => import('@/screens/master/certification/CreateOrganization'), header: '创建机构' },

  // news
  MorningPage: { load: () => import('@/screens/news/daily/MorningPage'), header: false },
  MorningPageShareSetting: { load: () => import('@/screens/news/daily/MorningPageShareSetting'), header: false },
  ShareInfoEdit: { load: () => import('@/screens/news/daily/ShareInfoEdit'), inner: true },
  MarketReview: { load: () => import('@/screens/news/daily/MarketReview'), header: false },
  BedtimeClass: { load: () => import('@/screens/news/daily/BedtimeClass'), header: false },
  News: { load: () => import('@/screens/news/flashes/News'), header: '资讯' },
  NewsDetail: { load: () => import('@/screens/news/flashes/NewsDetail') },
  NewsList: { load: () => import('@/screens/news/flashes/NewsList'), header: '7x24小时快讯' },
  BedTimeList: { load: () => import('@/screens/news/daily/BedTimeList'), header: '今日小课堂' },

  // pay
  ConsultResult: { load: () => import('@/screens/pay/ConsultResult'), inner: true, header: false, gestures: false },
  PayProcessing: { load: () => import('@/screens/pay/PayProcessing'), inner: true, header: false, gestures: false },
  PayResult: { load: () => import('@/screens/pay/PayResult'), inner: true, header: false, gestures: false },
  Asset: { load: () => import('@/screens/pay/Asset'), header: '我的Varno币' },
  AssetDetail: { load: () => import('@/screens/pay/AssetDetail'), header: '交易详情' },
  AssetRecord: { load: () => import('@/screens/pay/AssetRecord'), header: 'Varno币明细' },
  AssetHelp: { load: () => import('@/screens/pay/AssetHelp') },
  Withdraw: { load: () => import('@/screens/pay/Withdraw'), header: '提现至微信' },
  Cash: { load: () => import('@/screens/pay/Cash'), header: '我的红包' },
  CashDetail: { load: () => import('@/screens/pay/CashDetail'), header: '记录详情' },
  PaymentResult: { load: () => import('@/screens/pay/PaymentResult'), header: '提现成功', inner: true },
  MyCoupon: { load: () => import('@/screens/pay/MyCoupon'), header: '我的优惠券' },
  NoPassReason: {
    // Shows a reason that it is given. As the route is `inner`, the words come from our own code
    // and cannot be put there by a link.
    load: () => import('@/screens/pay/NoPassReason'),
    inner: true,
    header: '审核未通过',
    largeTitle: true,
  },

  // community
  Topic: { load: () => import('@/screens/community/Topic'), header: '热门话题' },
  TopicDetail: { load: () => import('@/screens/community/TopicDetail'), header: false },
  TopicCommentList: { load: () => import('@/screens/community/TopicCommentList'), header: '全部评论' },
  ReplyCommentList: { load: () => import('@/screens/community/ReplyCommentList'), header: '评论详情' },
  CommunityIndex: { load: () => import('@/screens/community/CommunityIndex'), header: '同业心声' },
  MyCommunity: { load: () => import('@/screens/community/MyCommunity'), header: '我的社区内容' },
  CommunityDetail: { load: () => import('@/screens/community/CommunityDetail'), header: '详细内容' },
  CommunityComment: { load: () => import('@/screens/community/CommunityComment'), header: '评论详情' },
  AddCommunity: { load: () => import('@/screens/community/AddCommunity') },

  // college
  KezCollege: { load: () => import('@/screens/college/KezCollege'), inside: 'Main' },
  InvitationCard: { load: () => import('@/screens/college/InvitationCard'), header: false },
  CourseShare: { load: () => import('@/screens/college/CourseShare'), header: '分享赚钱' },
  KezCourse: { load: () => import('@/screens/college/KezCourse'), header: '商学院' },
  KezCourseList: { load: () => import('@/screens/college/KezCourseList'), header: '商学院' },
  KezCourseDetail: { load: () => import('@/screens/college/KezCourseDetail'), header: false },
  KezCoursePlay: { load: () => import('@/screens/college/KezCoursePlay'), header: false },
  KezLessonDetail: { load: () => import('@/screens/college/KezLessonDetail'), header: '小节讲义' },

  // course
  Course: { load: () => import('@/screens/course/Course') },
  MicroCourse: { load: () => import('@/screens/course/MicroCourse'), header: false },
  MyCourse: { load: () => import('@/screens/course/MyCourse'), header: '我的讲堂' },
  CourseDetail: { load: () => import('@/screens/course/CourseDetail'), header: false },
  CourseLessonDetail: { load: () => import('@/screens/course/CourseLessonDetail') },
  LectureNotes: { load: () => import('@/screens/course/LectureNotes'), inner: true, header: '讲堂讲义' },
  CourseList: { load: () => import('@/screens/course/CourseList'), header: false },
  ActivityCourse: { load: () => import('@/screens/course/ActivityCourse'), header: '经典课程' },
  Calendar: { load: () => import('@/screens/course/camp/Calendar'), header: false },
  WriteAssignment: { load: () => import('@/screens/course/camp/WriteAssignment'), inner: true, header: '写作业' },
  ClockIn: { load: () => import('@/screens/course/camp/ClockIn'), header: false },
  Graduate: { load: () => import('@/screens/course/camp/Graduate'), header: '毕业证书' },

  // product
  Product: { load: () => import('@/screens/product/Product'), inside: 'Main' },
  ProductOrderManage: { load: () => import('@/screens/product/orders/ProductOrderManage') },
  DomesticInsureManage: { load: () => import('@/screens/product/orders/DomesticInsureManage'), header: '产品订单管理' },
  OverseasPropertyManage: {
    load: () => import('@/screens/product/orders/OverseasPropertyManage'),
    header: '海外房产订单',
  },
  DomesticInsureList: { load: () => import('@/screens/product/insurance/DomesticInsureList'), header: '保险产品' },
  OverseasPropertyList: { load: () => import('@/screens/product/property/OverseasPropertyList'), header: '海外房产' },
  CriticalIllnessInsureDetail: {
    // The detail screens for insurance have the same parameters and the same title, but each has a
    // module of its own, so a change to one does not reach the others.
    load: () => import('@/screens/product/insurance/details/CriticalIllnessInsureDetail'),
    header: '保险详情',
  },
  DividendDetailInsureDetail: {
    load: () => import('@/screens/product/insurance/details/DividendDetailInsureDetail'),
    header: '保险详情',
  },
  Contrast: { load: () => import('@/screens/product/comparison/Contrast'), header: false },
  ContrastResult: { load: () => import('@/screens/product/comparison/ContrastResult'), header: false },
  InsureScreen: { load: () => import('@/screens/product/insurance/InsureScreen'), header: '保险' },
  ProductList: { load: () => import('@/screens/product/insurance/ProductList'), header: '保险产品' },
  ProductExplain: { load: () => import('@/screens/product/ProductExplain'), header: '私人助理' },
  ProductProposal: { load: () => import('@/screens/product/insurance/ProductProposal'), header: '计划书' },
  DomesticDetail: {
    load: () => import('@/screens/product/insurance/DomesticDetail'),
    header: '产品详情',
    largeTitle: true,
  },
  MedicalDetail: { load: () => import('@/screens/product/insurance/details/MedicalDetail'), header: '保险详情' },
  LifeDetail: { load: () => import('@/screens/product/insurance/details/LifeDetail'), header: '保险详情' },
  AccidentDetail: { load: () => import('@/screens/product/insurance/details/AccidentDetail'), header: '保险详情' },
  EstateDetail: { load: () => import('@/screens/product/property/EstateDetail'), header: false },
  smProductDetail: {
    // Route and file are named differently. Links use the key on the left, so the file can be
    // renamed or moved freely as long as this path follows.
    load: () => import('@/screens/product/funds/SMProductDetailScreen'),
    header: '产品详情',
    gestures: false,
  },
  MutualDetailScreen: { load: () => import('@/screens/product/funds/MutualDetail'), header: '产品详情' },
  ProductWebView: { load: () => import('@/screens/product/funds/ProductWebView') },
  FerroTab: { load: () => import('@/screens/product/funds/FerroTab'), header: '私募基金' },
  AddProductList: {
    // The first screen of its stack, as `modalStacks` says. Since it is `inner`, no link leads
    // into that stack.
    load: () => import('@/screens/product/comparison/ChooseList'),
    inside: 'AddProductListStack',
    inner: true,
    header: '添加对比保险',
  },

  // shop
  ShopDetail: { load: () => import('@/screens/shop/ShopDetail'), header: false },
  ProductDetail: { load: () => import('@/screens/shop/ProductDetail'), header: false },
  ShopManage: { load: () => import('@/screens/shop/ShopManage'), header: '店铺产品管理' },
  UnShelve: { load: () => import('@/screens/shop/UnShelve'), header: '已移除的自定义产品' },
  ShopSort: { load: () => import('@/screens/shop/ShopSort'), header: false },
  AddCustomProduct: {
    load: () => import('@/screens/shop/AddCustomProduct'),
    linkParams: ['typeId'],
    gestures: false,
  },
  AddOtherIndex: { load: () => import('@/screens/shop/AddOtherIndex'), inner: true, gestures: false },
  TemplateDetail: { load: () => import('@/screens/shop/TemplateDetail'), header: false },

  // qa
  ConsultationList: { load: () => import('@/screens/qa/ConsultationList'), header: '全部热门咨询', largeTitle: true },
  ConsultationDetail: { load: () => import('@/screens/qa/ConsultationDetail'), header: '语音咨询服务详情' },
  QaOnlineList: { load: () => import('@/screens/qa/QaOnlineList'), header: '在线问答', largeTitle: true },
  QaOnline: { load: () => import('@/screens/qa/QaOnline'), header: '问题描述', largeTitle: true },
  CommentsList: { load: () => import('@/screens/qa/CommentsList'), header: '全部用户评价', largeTitle: true },
  QaDetail: { load: () => import('@/screens/qa/QaDetail'), header: '问答详情' },
  MyQuestionsList: { load: () => import('@/screens/qa/MyQuestionsList'), header: '问答' },
  QuestionDetail: { load: () => import('@/screens/qa/QuestionDetail') },
  Consultation: { load: () => import('@/screens/qa/Consultation') },
  MyConsultationDetail: { load: () => import('@/screens/qa/MyConsultationDetail') },
  QuickQuestion: { load: () => import('@/screens/qa/QuickQuestion'), header: false },
  QuestionResult: { load: () => import('@/screens/qa/QuestionResult'), inner: true, header: false, gestures: false },
  ConsultOrder: {
    // Trusts the price and the names that the opener passes along, which is why it must not be
    // reachable with parameters from outside.
    load: () => import('@/screens/qa/ConsultOrder'),
    inner: true,
    header: '语音咨询服务预约',
    largeTitle: true,
  },
  QaRegion: { load: () => import('@/screens/qa/QaRegion'), header: false },
  ConsultRegion: { load: () => import('@/screens/qa/ConsultRegion'), header: '1对1语音咨询', largeTitle: true },
  ServiceManage: { load: () => import('@/screens/qa/ServiceManage'), header: '服务开关' },

  // workbench
  MasterRecordList: { load: () => import('@/screens/workbench/MasterRecordList'), header: '服务记录' },
  MasterTodoList: { load: () => import('@/screens/workbench/MasterTodoList'), header: '我的待办' },
  MasterAnswerDetail: { load: () => import('@/screens/workbench/MasterAnswerDetail') },
  MasterServeDetail: { load: () => import('@/screens/workbench/MasterServeDetail') },
  QaManage: { load: () => import('@/screens/workbench/QaManage'), header: '问答管理', largeTitle: true },
  ConsultEdit: { load: () => import('@/screens/workbench/ConsultEdit'), header: '咨询管理', largeTitle: true },
  MemoireTip: { load: () => import('@/screens/workbench/MemoireTip'), header: '备注', largeTitle: true },
  Purchaser: { load: () => import('@/screens/workbench/Purchaser'), header: '购买人信息', largeTitle: true },

  // my
  MessageCenter: { load: () => import('@/screens/my/messages/MessageCenter'), header: '消息中心' },
  MessageSetting: { load: () => import('@/screens/my/messages/MessageSetting'), header: '消息提醒设置' },
  VisitorInfoSetting: { load: () => import('@/screens/my/messages/VisitorInfoSetting'), header: '访客消息提醒设置' },
  WxPushBrief: { load: () => import('@/screens/my/guides/WxPushBrief'), header: false },
  MessageDetail: { load: () => import('@/screens/my/messages/MessageDetail'), header: '消息详情' },
  Setting: { load: () => import('@/screens/my/Setting'), header: '设置' },
  MyFocus: { load: () => import('@/screens/my/MyFocus'), header: '我的关注' },
  Account: { load: () => import('@/screens/my/Account'), header: '个人中心' },
  EditName: { load: () => import('@/screens/my/EditName'), inner: true, header: '修改昵称' },
  Help: { load: () => import('@/screens/my/Help'), header: '客服与帮助' },
  HelpAnswer: { load: () => import('@/screens/my/HelpAnswer'), largeTitle: true },
  FeedBack: { load: () => import('@/screens/my/FeedBack'), header: '意见反馈' },
  CompleteInfo: { load: () => import('@/screens/my/CompleteInfo'), header: '完善个人信息', largeTitle: true },
  RedBag: { load: () => import('@/screens/my/guides/RedBag'), header: false },
  Exchange: { load: () => import('@/screens/my/Exchange'), header: '兑换课程' },

  // activity
  Invite: { load: () => import('@/screens/activity/invite/Invite'), header: false },
  MyPrize: { load: () => import('@/screens/activity/invite/MyPrize'), header: '我的奖品' },
  InviteActivity: { load: () => import('@/screens/activity/campaigns/InviteActivity'), header: false },
  InviteRecord: { load: () => import('@/screens/activity/invite/InviteRecord'), header: '历史邀请记录' },
  InviteRule: { load: () => import('@/screens/activity/invite/InviteRule'), header: '邀请规则说明', largeTitle: true },
  Lottery: { load: () => import('@/screens/activity/lottery/Lottery'), header: '每日抽奖' },
  Rule: { load: () => import('@/screens/activity/lottery/Rule'), header: '规则' },
  LimitFree: { load: () => import('@/screens/activity/benefits/FreeArea'), header: false },
  LimitDiscount: { load: () => import('@/screens/activity/benefits/CourseDiscount'), header: false },
  LcsActivityScreen: {
    load: () => import('@/screens/activity/campaigns/LcsActivityScreen'),
    header: '分享「早报」领红包',
  },
  LcsAnnualReport: { load: () => import('@/screens/activity/campaigns/LcsAnnualReport'), header: false },
  JoinUs: { load: () => import('@/screens/activity/campaigns/JoinUs'), header: '招募Varnolo城市合伙人' },
  ActLive: { load: () => import('@/screens/activity/campaigns/ActLive'), header: 'Varnolo行业大咖直播间' },
  Instructions: { load: () => import('@/screens/activity/campaigns/Instructions'), header: '玩转Varnolo' },
  FeedingLumo: { load: () => import('@/screens/activity/campaigns/FeedingLumo'), header: false },
  InviteOctober: { load: () => import('@/screens/activity/campaigns/InviteOctober'), header: false },
  AnnualReport: { load: () => import('@/screens/activity/campaigns/AnnualReport'), header: '周年活动' },
}

/** The personal centre, which is the drawer's content and has no route. */
export const loadDrawerContent: () => Promise<{ default: ComponentType }> = () => import('@/screens/my/drawer/My')
