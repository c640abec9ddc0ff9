/** The share button of a header. */
export const shareButton = (onPress: () => unknown) => ({ icon: 'share', 'aria-label': '分享', onPress }) as const

/** The back arrow of a header that changes its look. To change only its action, give the header `onBack`. */
export const backButton = (onPress: () => unknown) => ({ icon: 'back', 'aria-label': '返回', onPress }) as const
