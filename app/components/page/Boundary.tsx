import { Component, type ReactNode } from 'react';

import { captureException } from '@/platform/monitoring';

interface Props {
  /** The part's name in error reports. */
  part: string;
  /** Drawn instead of a part that has failed; nothing if left out. */
  instead?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/**
 * Put this around parts that others fill or that a customer can do without: if one can't be drawn,
 * the rest of the page stays. Each block, tab and page has one.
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
