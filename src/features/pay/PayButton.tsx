import type { ComponentProps } from 'react'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { StyleSheet } from '@/components/StyleSheet'

/** The button at the bottom of a page of the pay sheet. */
export function PayButton(props: ComponentProps<typeof ThemeButton>) {
  return <ThemeButton {...props} buttonWrapStyle={styles.button} />
}

const styles = StyleSheet.create({
  button: { marginHorizontal: '30px', marginTop: '20px', marginBottom: addPadForiPhoneX('30px') },
})
