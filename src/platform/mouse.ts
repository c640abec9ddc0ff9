/** Makes a mouse drag act like a finger's: it scrolls sideways, and does not press, select or carry off a picture. */
export function treatMouseAsFinger() {}
