/*
 * Draws a visitor's row as two touch areas: the upper one opens the visitor, the lower one the
 * content they viewed last. The flag for leads picks the wording, the badge size, the way the
 * content's kind is found and the parameters for the visitor's screen, while the layout stays the
 * same.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { AudienceRow } from '@/api/answers/ifa'
import { Color } from '@/components/Color'
import { commentTimeFormat, formatSeconds } from '@/components/format/timeFormats'
import { LineHeng } from '@/components/Line'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { kindBySubType, kindByType, openContent, taggedTitle } from '@/screens/client/contentTypes'
import { Figure, FigureLine } from './Figures'
import { VisitorIdentity } from './VisitorIdentity'

/**
 * Both sets have the same keys, so the cell can destructure either. `Figure` omits an undefined
 * unit: 12 views read "浏览 12 次" for a visitor and "浏览次数 12" for a lead.
 */
const wordings = {
  visitor: { views: '浏览', forwards: '转发', unit: '次' },
  clue: { views: '浏览次数', forwards: '转发次数', unit: undefined },
}

/** A visitor with their figures, and beneath them what they viewed last. `isClue` is for the list of leads. */
export const AudienceCell = memo(function AudienceCell({ row, isClue }: { row: AudienceRow; isClue?: boolean }) {
  const { views, forwards, unit } = isClue ? wordings.clue : wordings.visitor
  // The one kind serves both the tag before the title and the opening of the content, so the two
  // agree.
  const kind = isClue ? kindByType(row) : kindBySubType(row)
  // Puts the last view's id and title under the names that content goes by. They follow the spread
  // so that they win over fields of the same name in the row.
  const lastViewed = { ...row, contentId: row.lastViewContentId, title: row.lastViewTitle }
  // Only the ordinary list passes on the content type that the row belongs to.
  const visitorParams = isClue ? { ...row.visitor } : { ...row.visitor, contentTypeFrom: row.contentType }

  return (
    <View style={styles.block}>
      <Touchable style={styles.visitor} onPress={() => NavigationService.navigate('VisitorDetail', visitorParams)}>
        <VisitorIdentity visitor={row.visitor} badgeSize={isClue ? '30px' : '32px'}>
          <FigureLine>
            <Figure isColumn label={views} value={row.viewTimes} unit={unit} />
            <Figure label="总时长" value={formatSeconds(row.viewDuration)} />
          </FigureLine>
          <FigureLine>
            <Figure isColumn label={forwards} value={row.forwardTimes} unit={unit} />
            <Figure label="最近访问" value={commentTimeFormat(row.lastViewTime)} />
          </FigureLine>
        </VisitorIdentity>
      </Touchable>
      <LineHeng />
      <Touchable style={styles.lastViewed} onPress={() => openContent(kind, lastViewed)}>
        <Text numberOfLines={1} style={styles.label}>
          最后浏览: <Text style={styles.title}>{taggedTitle(kind, row.lastViewTitle)}</Text>
        </Text>
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  block: { marginBottom: '20px', paddingHorizontal: '30px', backgroundColor: Color.card },
  visitor: { paddingVertical: '30px' },
  lastViewed: { height: '84px', justifyContent: 'center' },
  label: { fontSize: '24px', color: Color._000_45 },
  title: { color: Color._000_85 },
})
