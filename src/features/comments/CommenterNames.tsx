import type { StyleProp, TextStyle } from 'react-native'
import type { CommentRecord } from '@/api/answers/comment'
import { truncateText } from '@/components/format/textCutting'
import { Text } from '@/components/Text'
import { AuthorTag } from './AuthorTag'

type Person = NonNullable<CommentRecord['replyUserInfo']>

export interface Author {
  /** Who made the thing that is commented on. */
  authorUid?: string
  authorTagTxt?: string
}

interface Props extends Author {
  writer: Person
  answered?: Person
  /** The display width to which both names are cut when there are two. */
  maxNameWidth?: number
  nameStyle?: StyleProp<TextStyle>
}

/** "甲" or "甲 回复 乙", with the author's tag. Put it inside a `Text`. */
export function CommenterNames({ writer, answered, maxNameWidth, authorUid, authorTagTxt, nameStyle }: Props) {
  const isAnswer = Boolean(answered?.nickname)

  const renderName = ({ uid, nickname }: Person) => (
    <>
      <Text style={nameStyle}>{isAnswer && maxNameWidth ? truncateText(nickname, maxNameWidth) : nickname}</Text>
      {Boolean(authorUid) && uid === authorUid && <AuthorTag text={authorTagTxt} />}
    </>
  )

  return (
    <>
      {renderName(writer)}
      {isAnswer && ' 回复 '}
      {isAnswer && answered && renderName(answered)}
    </>
  )
}
