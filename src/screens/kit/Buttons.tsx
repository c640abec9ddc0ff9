import { BlockButton } from '@/components/BlockButton'
import { StyleSheet } from '@/components/StyleSheet'
import { ThemeButton } from '@/components/ThemeButton'
import { Sample, say, Section, Sections } from './Section'

export function Buttons() {
  return (
    <Sections>
      <Section title="BlockButton">
        <Sample row>
          <BlockButton text="继续" btnCellStyle={styles.half} onPress={() => say('继续')} />
        </Sample>
      </Section>
      <Section title="ThemeButton">
        <ThemeButton text="立即支付" onPress={() => say('立即支付')} />
      </Section>
    </Sections>
  )
}

const styles = StyleSheet.create({
  half: { width: '330px' },
})
