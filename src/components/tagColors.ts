export const TAGCOLOARS = ['#a5c167', '#79c5a1', '#9a8ec1', '#f2a4a7', '#45c0c8', '#ffaa44', '#e2655a'] as const

/** The colour of the selected tag at that place of a list. */
export const getSelectedTagColor = (index: number) => TAGCOLOARS[index % TAGCOLOARS.length]
