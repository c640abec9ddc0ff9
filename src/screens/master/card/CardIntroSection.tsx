/*
 * Lays out the body of an adviser's business card: introduction, field of expertise, certificates,
 * jobs and education, each shown if it has content. The introduction is HTML in a web view,
 * covered for a while by a skeleton. The other sections share Block for the title and rule, and
 * all but the certificates use Entry for a dotted row.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { AdviserProfile } from '@/api/answers/adviser'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { CertificateStrip } from '@/screens/master/CertificatePictures'
import { ResumeHtml } from '@/screens/master/ResumeHtml'
import { periodAndJob, schoolAndDegree } from '@/screens/master/resumeTexts'
import { rowsOf } from '@/store/merge'

interface Props extends Pick<AdviserProfile, 'bestField' | 'pecList' | 'workExp' | 'eduExp'> {
  /** HTML. */
  intro?: string
}

/** The body of the business card. What the adviser has left empty is left out. */
export function CardIntroSection({ intro, bestField, ...lists }: Props) {
  // The lists pass through rowsOf first, because the code below counts and maps them.
  const pecList = rowsOf(lists.pecList)
  const workExp = rowsOf(lists.workExp)
  const eduExp = rowsOf(lists.eduExp)

  // The conditions compare lengths instead of using them directly, since a bare 0 would be
  // rendered as text outside a Text. With three jobs, the entries at index 0 and 1 lead on and the
  // one at 2 ends the thread.
  return (
    <View>
      {intro ? <HtmlIntroView content={intro} /> : null}
      {Boolean(bestField) && (
        <Block title="擅长领域">
          <Entry>
            <Text style={styles.text}>{bestField}</Text>
          </Entry>
        </Block>
      )}
      {pecList.length > 0 && (
        <Block title="专业证书">
          <CertificateStrip pecList={pecList} />
        </Block>
      )}
      {workExp.length > 0 && (
        <Block title="工作履历">
          {workExp.map((work, index) => (
            <Entry key={index} leadsOn={index < workExp.length - 1}>
              <Text style={styles.employer}>{work.name}</Text>
              <Text style={styles.period}>{periodAndJob(work)}</Text>
            </Entry>
          ))}
        </Block>
      )}
      {eduExp.length > 0 && (
        <Block isLast title="教育经历">
          {eduExp.map((education, index) => (
            <Entry key={index}>
              <Text style={styles.text}>{schoolAndDegree(education)}</Text>
            </Entry>
          ))}
        </Block>
      )}
    </View>
  )
}

/** The introduction, with a skeleton until its page knows its height. */
function HtmlIntroView({ content }: { content: string }) {
  // Turns false at the first size the page reports and never goes back, so new content in a
  // mounted view brings no second skeleton.
  const [isBlank, setBlank] = useState(true)

  // ResumeHtml is mounted along with the skeleton, not after it: the skeleton goes away when that
  // page reports its size, so waiting for one before mounting the other would never end.
  return (
    <View style={styles.intro}>
      <Text role="heading" style={[styles.title, styles.introTitle]}>
        个人简介
      </Text>
      {isBlank && (
        <View style={styles.skeleton}>
          <View style={styles.bar} />
          <View style={styles.bar} />
          <View style={[styles.bar, styles.shortBar]} />
          <View style={styles.bar} />
          <View style={styles.bar} />
        </View>
      )}
      <ResumeHtml html={content} sidePadding={15} lineHeight={25} onSizeUpdated={() => setBlank(false)} />
      <View style={styles.introRule} />
    </View>
  )
}

/**
 * Its 28px gap separates the title and the entries, and the thread between two entries is measured
 * to cross it.
 */
function Block({ title, isLast, children }: { title: string; isLast?: boolean; children: ReactNode }) {
  return (
    <View style={[styles.block, !isLast && rule]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  )
}

/** `leadsOn` draws a thread from its dot to the next entry's. */
function Entry({ leadsOn, children }: { leadsOn?: boolean; children: ReactNode }) {
  // Thread and dot are positioned absolutely and take no room; the entry's left padding keeps the
  // text clear of them.
  return (
    <View style={styles.entry}>
      {leadsOn && <View style={styles.thread} />}
      <View style={styles.dot} />
      {children}
    </View>
  )
}

/**
 * Kept outside the sheet because Block uses it directly and introRule spreads it. It has to stand
 * above the sheet, which reads it while the module loads.
 */
const rule = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.divider }

/**
 * The dot spans 16px to 28px from its entry's top, and the thread starts at 38px, 10px below it.
 * It runs 34px past the entry, over the 28px gap and 6px into the next one, which again leaves
 * 10px before the dot there. A change to the block's gap needs the same change in the thread's
 * bottom. Left 5px and width 2px centre the thread on the 12px dot.
 */
const styles = StyleSheet.create({
  title: { fontSize: '34px', lineHeight: '48px', fontWeight: 'bold', color: Color._000_85 },

  intro: { paddingTop: '44px' },
  // The page begins with a padding of its own.
  introTitle: { zIndex: 1, marginHorizontal: '30px', marginBottom: '-16px' },
  introRule: { ...rule, height: '40px', marginHorizontal: '30px' },
  skeleton: { height: '480px', gap: '30px', paddingHorizontal: '30px', paddingTop: '56px' },
  bar: { height: '30px', backgroundColor: Color._f6f6f6 },
  shortBar: { width: '50%', marginBottom: '40px' },

  block: { gap: '28px', marginHorizontal: '30px', paddingVertical: '44px' },
  entry: { paddingLeft: '34px' },
  dot: {
    position: 'absolute',
    top: '16px',
    left: 0,
    width: '12px',
    height: '12px',
    borderRadius: '6px',
    backgroundColor: Color.brand,
  },
  thread: {
    position: 'absolute',
    top: '38px',
    bottom: '-34px',
    left: '5px',
    width: '2px',
    backgroundColor: Color._ffc900_25,
  },
  text: { fontSize: '28px', lineHeight: '44px', color: Color.defaultTextColor },
  employer: { fontSize: '32px', lineHeight: '44px', fontWeight: '500', color: Color.defaultTextColor },
  period: { marginTop: '6px', fontSize: '26px', lineHeight: '38px', color: Color.lightTextColor },
})
