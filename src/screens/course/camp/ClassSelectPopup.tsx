import dayjs from 'dayjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { CourseClass } from '@/api/answers/course'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Popup } from '@/components/popups/Popup'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'

/** "3月5日", in the phone's own zone. */
export const classDay = (seconds: number) => dayjs.unix(seconds).format('M月D日')

interface Props extends LayerProps {
  classList: readonly CourseClass[]
  selectIndex?: number
  /** Called for "确定" only. */
  handleSelect(index: number): void
}

function ClassSelect({ classList, selectIndex = 0, handleSelect, removeComponent }: Props) {
  const [isVisible, setVisible] = useState(true)
  const [chosenIndex, setChosenIndex] = useState(selectIndex)

  const hide = () => setVisible(false)

  function confirm() {
    hide()
    handleSelect(chosenIndex)
  }

  return (
    <Popup modal onOverlayPress={hide} onHidden={removeComponent}>
      {isVisible && (
        <View style={styles.sheet}>
          <View style={styles.header}>
            <Touchable aria-label="关闭" style={styles.headerButton} onPress={hide}>
              <Icon name="close" size="tiny" fill={Color.lightTextColor} />
            </Touchable>
            <Text style={styles.title}>请选择适合你的班期</Text>
            <Touchable style={[styles.headerButton, styles.confirm]} onPress={confirm}>
              <Text style={styles.confirmText}>确定</Text>
            </Touchable>
          </View>
          <ScrollView role="radiogroup" style={styles.list} contentContainerStyle={styles.rows}>
            {classList.map(({ classId, startTime, endTime }, index) => (
              <Touchable
                key={classId}
                role="radio"
                aria-checked={index === chosenIndex}
                style={[styles.row, index === chosenIndex && styles.chosenRow]}
                onPress={() => setChosenIndex(index)}
              >
                <Text style={[styles.rowText, index === chosenIndex && styles.chosenText]}>
                  开课时间：{classDay(startTime)}至{classDay(endTime)}
                </Text>
              </Touchable>
            ))}
          </ScrollView>
        </View>
      )}
    </Popup>
  )
}

/** Asks which period of a training camp to buy. */
export const ClassSelectPopup = FixedComponent(ClassSelect)

const styles = StyleSheet.create({
  sheet: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  header: {
    height: '100px',
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  headerButton: { width: '140px', justifyContent: 'center', paddingHorizontal: '30px' },
  title: {
    flex: 1,
    alignSelf: 'center',
    fontSize: '32px',
    fontWeight: '600',
    textAlign: 'center',
    color: Color.defaultTextColor,
  },
  confirm: { alignItems: 'flex-end' },
  confirmText: { fontSize: '28px', color: Color.themeColor },
  list: { maxHeight: '550px' },
  rows: { gap: '24px', padding: '30px' },
  row: {
    height: '96px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: '8px',
    borderColor: Color.divider,
  },
  chosenRow: { borderColor: Color.priceColor, backgroundColor: Color._fe7849_10 },
  rowText: { fontSize: '28px', color: Color.defaultTextColor },
  chosenText: { color: Color.priceColor },
})
