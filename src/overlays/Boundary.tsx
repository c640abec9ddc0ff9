import { Component, type ReactNode } from 'react'

interface Props {
  children: ReactNode
  onError(): void
}

/** An error boundary: keeps a rendering error from crashing the whole app. React supports this only in classes. */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch() {
    this.props.onError()
  }

  render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
