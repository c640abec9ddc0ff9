/** The counters of a post, which change with likes and comments. */
export interface PostCounters {
  readonly communityId: number
  readonly likeCount: number
  readonly commentCount: number
  readonly isLike: boolean
}

export interface CommunityPost extends PostCounters {
  /** The author's anonymous name and picture. */
  readonly nickname: string
  readonly avatar: string
  /** The author's industry. */
  readonly tagName?: string
  readonly content: string
  readonly imageList?: readonly string[]
  readonly createTime: number
  readonly canDelete?: boolean
  readonly top?: 'COMMUNITY_TOP' | 'COMMUNITY_UN_TOP'
}

export interface PostPage {
  readonly list?: readonly CommunityPost[]
  readonly hasNext?: boolean
}

export interface IndustryTag {
  readonly tagId: number
  readonly tagName: string
}

export interface TagBinding {
  readonly has?: boolean
  readonly tag?: IndustryTag
}

export interface IndustryTags {
  readonly tags?: readonly IndustryTag[]
}

/** The anonymous identity under which the user writes. */
export interface NicknameAvatar {
  readonly nicknameId?: number
  readonly nickname: string
  readonly avatar: string
}

export interface CommunityAnswers {
  'comment/get_nickname': { nicknameAvatar?: NicknameAvatar }
  /** Only once the user has written under the post. */
  'comment/get_community_nickname_avatar': { nicknameAvatar?: NicknameAvatar }
  'comment/app_community_list': PostPage
  'comment/my_community_list': PostPage
  'comment/app_community_detail': { detail?: CommunityPost }
  'comment/community_has_tag': TagBinding
  'comment/get_community_tags': IndustryTags
}
