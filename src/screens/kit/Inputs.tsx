/*
 * Shows the text fields, switches and wheel picker in their variants. The enabled switches and the
 * picker are controlled by state kept here, while the editable text fields keep their own text.
 */
import { useState } from 'react'
import { Color } from '@/components/Color'
import { CountedTextInput } from '@/components/inputs/CountedTextInput'
import { Switch } from '@/components/inputs/Switch'
import { WheelPicker } from '@/components/inputs/WheelPicker'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput } from '@/components/TextInput'
import { Sample, Section, Sections } from './Section'

/**
 * Values count from 1, not from 0: index 0 gives the value 1 with the label "1月", and index 11
 * gives 12.
 */
const months = Array.from({ length: 12 }, (_, index) => ({ value: index + 1, label: `${index + 1}月` }))

export function Inputs() {
  // Three switches share this state, so pressing one moves them all. The second shows the
  // opposite: it is off at first, and turning it on sets isOn to false.
  const [isOn, setIsOn] = useState(true)
  // Starts in the middle of the list, with June, so that the wheel has items on both sides.
  const [month, setMonth] = useState(6)

  return (
    <Sections>
      <Section title="TextInput">
        <Sample row>
          <TextInput placeholder="请输入姓名" style={styles.input} />
          <TextInput editable={false} value="不可修改" style={styles.input} />
        </Sample>
        <Sample row note="CountedTextInput">
          <CountedTextInput
            maxLength={8}
            enableFloatView={{ enableRemoveEmojis: true }}
            placeholder="最多8个字"
            style={styles.input}
          />
        </Sample>
      </Section>
      <Section title="Switch">
        <Sample row>
          <Switch aria-label="接单" value={isOn} onValueChange={setIsOn} />
          <Switch value={!isOn} activeColor={Color.gold} onValueChange={(value) => setIsOn(!value)} />
          <Switch value={isOn} size={{ width: '70px', height: '42px' }} onValueChange={setIsOn} />
          <Switch value={false} disabled />
        </Sample>
      </Section>
      <Section title="WheelPicker">
        <WheelPicker aria-label="月份" items={months} selectedValue={month} onValueChange={setMonth} />
      </Section>
    </Sections>
  )
}

const styles = StyleSheet.create({
  input: { paddingHorizontal: '24px', borderRadius: '12px', backgroundColor: Color._f4f4f4 },
})
