declare module 'react-native-web' {
  export const InteractionManager: { setDeadline(milliseconds: number): void }

  /** Renders an element of the page, with the styles and accessibility props of a native component. */
  export function unstable_createElement(tag: string, props: object): import('react').ReactElement
}
