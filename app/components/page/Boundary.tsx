import { Component, type ReactNode } from 'react';

import { captureException } from '@/platform/monitoring';

interface Props {
  /** By which the report names it. */
  part: string;
  /** Stands in its place; nothing if it is left out. */
  instead?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/**
 * Goes round whatever others fill or a customer can do without: when it cannot be drawn, its
 * surroundings stay. Each block, tab and page has one.
 */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: Error) {
    captureException(error, { part: this.props.part });
  }

  render() {
    const { instead, children } = this.props;
    if (!this.state.hasFailed) return children;
    return instead?.(() => this.setState({ hasFailed: false })) ?? null;
  }
}
