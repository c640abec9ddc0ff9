declare module '*.png' {
  /** What the bundler makes of a picture; `Image` takes it as its `source`. */
  const source: number
  export default source
}
