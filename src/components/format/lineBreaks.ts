/** Every carriage return and every line feed becomes one blank. */
export const withoutLineBreaks = (text: string | null | undefined) => String(text ?? '').replace(/[\r\n]/g, ' ')
