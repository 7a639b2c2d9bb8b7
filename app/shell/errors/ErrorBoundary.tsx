import { Component, type ReactNode } from 'react';

import { recordError } from './crashReports';
import { VynErrorFallback } from './VynErrorFallback';

interface Props {
  children: ReactNode;
}

/** Keeps a failure to draw from leaving an empty page: it is reported, and a restart offered. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  componentDidCatch(error: Error) {
    recordError(error, false);
  }

  render() {
    const { error } = this.state;
    return error ? <VynErrorFallback error={error} /> : this.props.children;
  }
}
