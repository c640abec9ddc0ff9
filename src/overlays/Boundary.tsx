import { Component, type ReactNode } from 'react'

interface Props {
  children: ReactNode
  onError(): void
}

/** Keeps an exception while drawing from taking the whole app down. React offers this to classes only. */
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
