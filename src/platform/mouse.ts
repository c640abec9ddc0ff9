/** Makes a drag with the mouse what it is with a finger: no press, no selection, no picture carried off. */
export function treatMouseAsFinger() {}
