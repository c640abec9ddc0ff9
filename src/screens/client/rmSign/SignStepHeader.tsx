/*
 * Draws the row of numbered circles with their titles and a dotted link between neighbours. The
 * step key is first turned into an index in ESignSteps, and all marking follows from comparing
 * that index with each position.
 */
import { Fragment } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import type { StepKey } from '@/slices/rmSign'
import { ESignSteps, headerIndexOf } from './steps'

/** The four numbered steps, with the current one marked. */
export function SignStepHeader({ stepKey }: { stepKey: StepKey }) {
  // Several step keys can share one heading, so the key itself is not compared with the entries.
  const current = headerIndexOf(stepKey)

  return (
    <View style={styles.row}>
      {ESignSteps.map(({ title }, index) => {
        // Marks the circle, the number and the title, and also darkens the dots that lead on to
        // the next step. The last step has no dots after it.
        const isCurrent = index === current
        return (
          <Fragment key={title}>
            <View style={styles.step}>
              <View style={[styles.circle, isCurrent && styles.currentCircle]}>
                <Text style={[styles.number, isCurrent && styles.currentNumber]}>{index + 1}</Text>
              </View>
              <Text numberOfLines={1} style={[styles.title, isCurrent && styles.currentTitle]}>
                {title}
              </Text>
            </View>
            {index < ESignSteps.length - 1 && (
              <Icon
                name="rmSign_ellipsis"
                size={styles.dots}
                fill={isCurrent ? '#242424' : Color._000_25}
                style={styles.dots}
              />
            )}
          </Fragment>
        )
      })}
    </View>
  )
}

/**
 * The title is wider than its 42px step and is centred by its offset: (42 - 150) / 2 = -54. Being
 * absolute, it does not push the circles apart, but the row must leave height for it: 58 + 34 =
 * 92. The dots meet the middle of the circle, as 19 + 4 / 2 = 21.
 */
const styles = StyleSheet.create({
  row: { height: '92px', flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: '87px' },
  step: { width: '42px' },
  circle: {
    height: '42px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: '1px',
    borderColor: Color._000_25,
    borderRadius: '21px',
    backgroundColor: Color.card,
  },
  currentCircle: { borderWidth: 0, backgroundColor: Color._000_85 },
  number: { fontSize: '24px', fontWeight: 'bold', color: Color._000_25 },
  currentNumber: { color: Color._fff },
  title: {
    position: 'absolute',
    top: '58px',
    left: '-54px',
    width: '150px',
    maxWidth: '150px',
    fontSize: '24px',
    lineHeight: '34px',
    textAlign: 'center',
    color: Color._000_25,
  },
  currentTitle: { color: Color._000_85 },
  dots: { width: '100px', height: '4px', marginTop: '19px' },
})
