/** The header's submit button, which is faint until there is something to submit. */
export const submitButton = (title: string, isActive: boolean, onPress: () => unknown) => ({
  title,
  disabled: !isActive,
  style: !isActive && { opacity: 0.4 },
  onPress,
})
