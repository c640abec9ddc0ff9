/** What the browser preview adds to the settings; on a phone, nothing. */
export const preview: { origin?: string; settings: Record<string, string> } | undefined = undefined
