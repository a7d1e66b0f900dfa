import { Component, type ErrorInfo, type ReactNode } from 'react';

type ErrorBoundaryProps = {
  children?: ReactNode;
  /** Renders a replacement for the failed part. Defaults to nothing. */
  fallback?: (error: unknown) => ReactNode;
  onError?: (error: unknown, info: ErrorInfo) => void;
  /** Rethrows the error to the boundary above after reporting it. */
  rethrows?: boolean;
  /** Identifies the content. When the value changes, a failed part is rendered again. */
  shown?: unknown;
};

type ErrorBoundaryState = { failed?: { error: unknown }; shown?: unknown };

export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = {};

  static getDerivedStateFromError(error: unknown) {
    return { failed: { error } };
  }

  static getDerivedStateFromProps({ shown }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return shown === state.shown ? null : { failed: undefined, shown };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo): void {
    this.props.onError?.(error, info);
    if (this.props.rethrows) throw error;
  }

  override render(): ReactNode {
    const { failed } = this.state;
    if (!failed) return this.props.children;
    return this.props.rethrows ? null : this.props.fallback?.(failed.error);
  }
}
