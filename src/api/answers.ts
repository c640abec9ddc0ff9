/*
 * Merges the response types of the separate domains into one map keyed by endpoint path, and looks
 * types up in it. It holds types only, so nothing here exists at run time. `Answer` goes from a
 * path to its type, and `EveryAnswer` checks the opposite direction, that the map's keys are
 * endpoints. Two domains may list the same path only with identical types; otherwise the merged
 * interface does not compile.
 */
import type { AdviserAnswers } from './answers/adviser'
import type { AgreementAnswers } from './answers/agreement'
import type { AppAnswers } from './answers/app'
import type { ArticleAnswers } from './answers/article'
import type { CertificationAnswers } from './answers/certification'
import type { ClientAnswers } from './answers/client'
import type { CollegeAnswers } from './answers/college'
import type { CommentAnswers } from './answers/comment'
import type { CommunityAnswers } from './answers/community'
import type { ConsultationAnswers } from './answers/consultation'
import type { CourseAnswers } from './answers/course'
import type { EstateAnswers } from './answers/estate'
import type { HomeAnswers } from './answers/home'
import type { IfaAnswers } from './answers/ifa'
import type { InstitutionAnswers } from './answers/institution'
import type { MessageAnswers } from './answers/message'
import type { MyAnswers } from './answers/my'
import type { NewsAnswers } from './answers/news'
import type { OrderAnswers } from './answers/order'
import type { PayAnswers } from './answers/pay'
import type { ProductAnswers } from './answers/product'
import type { QuestionAnswers } from './answers/question'
import type { ReceiveAnswers } from './answers/receive'
import type { RmSignAnswers } from './answers/rmSign'
import type { SearchAnswers } from './answers/search'
import type { ShopAnswers } from './answers/shop'
import type { SignInAnswers } from './answers/signIn'
import type { TopicAnswers } from './answers/topic'
import type { UserAnswers } from './answers/user'
import type { WalletAnswers } from './answers/wallet'
import type { WeChatAnswers } from './answers/weChat'
import type { WelfareAnswers } from './answers/welfare'
import type { BrioPath, MainPath } from './endpoints'

/**
 * The response type of each endpoint, by path and as far as the app reads it: the `data` part in the main family, the
 * members beside `code` in the brio family. Each domain lists its own under `answers/`.
 */
// prettier-ignore
export interface Answers extends
  AdviserAnswers,
  AgreementAnswers,
  AppAnswers,
  ArticleAnswers,
  CertificationAnswers,
  ClientAnswers,
  CollegeAnswers,
  CommentAnswers,
  CommunityAnswers,
  ConsultationAnswers,
  CourseAnswers,
  EstateAnswers,
  HomeAnswers,
  IfaAnswers,
  InstitutionAnswers,
  MessageAnswers,
  MyAnswers,
  NewsAnswers,
  OrderAnswers,
  PayAnswers,
  ProductAnswers,
  QuestionAnswers,
  ReceiveAnswers,
  RmSignAnswers,
  SearchAnswers,
  ShopAnswers,
  SignInAnswers,
  TopicAnswers,
  UserAnswers,
  WalletAnswers,
  WeChatAnswers,
  WelfareAnswers {}

/**
 * `Answer<'article/list'>` is `ArticlePage`. An endpoint that no domain lists gives `object`, not
 * an error, so a caller can still request it but cannot read a member without narrowing or a cast.
 * A union of paths is resolved path by path and gives the union of their types.
 */
export type Answer<Path extends Known> = Path extends keyof Answers ? Answers[Path] : object

/**
 * The paths of both families. As the constraint of `Answer`, it rejects a path that belongs to
 * neither.
 */
type Known = MainPath | BrioPath

/** Fails to compile when `Answers` names a path that is no endpoint. */
export type EveryAnswer = Answer<keyof Answers>
