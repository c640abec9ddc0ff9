/*
 * Lays out the lower block of the card editor from a ready list of row groups and the adviser's
 * profile. Below the groups come sections for the introduction, certificates, jobs and schools,
 * drawn with a common Section frame. Nothing is edited in place: links, rows and empty-state boxes
 * navigate to the matching editor and hand it the data it starts from. Since everything comes from
 * props, a changed profile redraws the block.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { AdviserProfile, Certificate, Education, WorkExperience } from '@/api/answers/adviser'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { QuickBar } from '@/components/lists/QuickBar'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { CertificateStrip } from '@/screens/master/CertificatePictures'
import { ResumeHtml } from '@/screens/master/ResumeHtml'
import { periodAndJob, schoolAndDegree } from '@/screens/master/resumeTexts'
import { rowsOf } from '@/store/merge'
import { AddEntryCell } from './AddEntryCell'
import { NOT_SET } from './cardFields'
import type { RowGroup } from './cardRows'
import { PageType } from './experiences'

/** The second block of the card editor: groups of rows, then the résumé's sections with their ways to edit. */
export function ResumePreview({ funcList, profile }: { funcList: readonly RowGroup[]; profile: AdviserProfile }) {
  // The sections use length and map on these lists without a check, so each one goes through
  // rowsOf first.
  const pecList = rowsOf(profile.pecList)
  const workExp = rowsOf(profile.workExp)
  const eduExp = rowsOf(profile.eduExp)
  // A certified expert is not invited to fill an empty section.
  const isShown = (entries: readonly unknown[]) => entries.length > 0 || profile.masterType !== 'MASTER'

  // The index serves as key because a group need not have a heading. The introduction is drawn
  // without the isShown test, so it appears even when it is empty.
  return (
    <>
      {funcList.map(({ heading, rows }, index) => (
        <View key={index}>
          {heading !== undefined && <Text style={styles.groupHeading}>{heading}</Text>}
          <QuickBar config={rows} />
        </View>
      ))}
      <Introduction resume={profile.resume ?? ''} />
      {isShown(pecList) && <Certificates pecList={pecList} />}
      {isShown(workExp) && <WorkHistory workExp={workExp} />}
      {isShown(eduExp) && <Schools eduExp={eduExp} />}
    </>
  )
}

function Introduction({ resume }: { resume: string }) {
  // Passes the raw HTML, which is an empty string when nothing is saved; the NOT_SET text below is
  // for display and does not reach the editor.
  const edit = () => NavigationService.navigate('CFPInfoRichEdit', { title: '设置个人简介', value: resume })

  return (
    <Section title="个人简介" link="编辑" onLinkPress={edit}>
      {resume ? (
        <ResumeHtml html={resume} sidePadding={0} lineHeight={23} />
      ) : (
        <Text style={styles.notSet}>{NOT_SET}</Text>
      )}
    </Section>
  )
}

/**
 * With entries, the section shows them and a link to edit; without, a box invites the user to add
 * one. Both ways open the same editor.
 */
function Certificates({ pecList }: { pecList: readonly Certificate[] }) {
  // The whole list goes along, because PecEdit takes its starting state from this param and sends
  // a complete list back.
  const edit = () => NavigationService.navigate('PecEdit', { pec: pecList })
  const hasEntries = pecList.length > 0

  return (
    <Section title="专业证书" link={hasEntries ? '编辑' : undefined} onLinkPress={edit}>
      {hasEntries ? (
        <View style={styles.certificates}>
          <CertificateStrip pecList={pecList} />
        </View>
      ) : (
        <AddEntryCell title="添加证书" desc="完善证书让客户更好了解你的专业" onAddPress={edit} />
      )}
    </Section>
  )
}

/**
 * The link and the empty-state box both add a new job, while pressing an existing row edits that
 * job. The link is left out of an empty section, where the box already does its work.
 */
function WorkHistory({ workExp }: { workExp: readonly WorkExperience[] }) {
  // No entry is passed, so ExpEdit opens with empty fields and without a delete button.
  const add = () => NavigationService.navigate('ExpEdit', { type: PageType.AddWorkExp })

  // Rows after the first get a line above them, so three jobs are separated by two lines and none
  // touches the section's edge.
  return (
    <Section title="工作履历" link={workExp.length > 0 ? '添加' : undefined} onLinkPress={add}>
      {workExp.length === 0 && <AddEntryCell title="添加履历" desc="完善履历增加客户信任感" onAddPress={add} />}
      {workExp.map((workExpItem, index) => (
        <EntryRow
          key={index}
          style={[styles.workRow, index > 0 && styles.laterRow]}
          onPress={() => NavigationService.navigate('ExpEdit', { type: PageType.EditWorkExp, workExpItem })}
        >
          <Text style={styles.employer}>{workExpItem.name}</Text>
          <Text style={styles.period}>{periodAndJob(workExpItem)}</Text>
        </EntryRow>
      ))}
    </Section>
  )
}

/**
 * Follows the pattern of the job list, but passes the entry as eduExpItem, the param from which
 * ExpEdit fills in the school and the degree.
 */
function Schools({ eduExp }: { eduExp: readonly Education[] }) {
  const add = () => NavigationService.navigate('ExpEdit', { type: PageType.AddEduExp })

  return (
    <Section title="教育简历" link={eduExp.length > 0 ? '添加' : undefined} onLinkPress={add}>
      {eduExp.length === 0 && <AddEntryCell title="添加教育经历" desc="完善教育经历更受客户青睐" onAddPress={add} />}
      {eduExp.map((eduExpItem, index) => (
        <EntryRow
          key={index}
          style={[styles.schoolRow, index > 0 && styles.laterRow]}
          onPress={() => NavigationService.navigate('ExpEdit', { type: PageType.EditEduExp, eduExpItem })}
        >
          <Text style={styles.school}>{schoolAndDegree(eduExpItem)}</Text>
        </EntryRow>
      ))}
    </Section>
  )
}

interface SectionProps {
  title: string
  /**
   * Left undefined, it removes the button from the title row; onLinkPress is then not called by
   * the section.
   */
  link?: string
  onLinkPress(): void
  children: ReactNode
}

/**
 * The link's label joins both texts, so "编辑" beside "个人简介" is announced as "编辑个人简介". Without it,
 * several links on the page would sound alike.
 */
function Section({ title, link, onLinkPress, children }: SectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {link !== undefined && (
          <Touchable aria-label={link + title} hitSlop={slop(30)} onPress={onLinkPress}>
            <Text style={styles.link}>{link}</Text>
          </Touchable>
        )}
      </View>
      {children}
    </View>
  )
}

/**
 * The texts take up all the free width, which pushes the arrow to the right edge however short
 * they are. The caller's style comes last and sets the row's height and dividing line.
 */
function EntryRow({ style, onPress, children }: { style: StyleProp<ViewStyle>; onPress(): void; children: ReactNode }) {
  return (
    <Touchable style={[styles.row, style]} onPress={onPress}>
      <View style={styles.rowTexts}>{children}</View>
      <Icon name="arrow" size={{ width: '9px', height: '18px' }} fill={Color.descTextColor} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  groupHeading: { margin: '30px', marginTop: '50px', fontSize: '24px', color: Color.descTextColor },
  section: { marginTop: '20px', padding: '30px', backgroundColor: Color.card },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  link: { fontSize: '26px', color: Color._207be4 },
  notSet: { marginVertical: '41px', fontSize: '28px', color: Color.disabled },
  certificates: { marginTop: '48px', marginBottom: '20px' },
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px' },
  laterRow: { borderTopWidth: '1px', borderColor: Color.divider },
  rowTexts: { flex: 1, gap: '10px' },
  workRow: { height: '147px' },
  employer: { fontSize: '28px', fontWeight: '600', color: Color.defaultTextColor },
  period: { fontSize: '24px', color: Color.lightTextColor },
  schoolRow: { height: '128px' },
  school: { fontSize: '24px', color: Color.descTextColor },
})
