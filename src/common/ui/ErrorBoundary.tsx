import { Component, type ErrorInfo, type ReactNode } from 'react';

type ErrorBoundaryProps = {
  children?: ReactNode;
  /** What stands in place of the failed part; nothing by default. */
  fallback?: (error: unknown) => ReactNode;
  onError?: (error: unknown, info: ErrorInfo) => void;
  /** Hands the error on to the boundary above after it was reported. */
  handOn?: boolean;
  /** What the part shows: once this is another one, a failed part is drawn anew. */
  shown?: unknown;
};

type ErrorBoundaryState = { failed?: { error: unknown }; shown?: unknown };

/** Keeps a failing part of a page from taking the rest down. */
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
    if (this.props.handOn) throw error;
  }

  override render(): ReactNode {
    const { failed } = this.state;
    if (!failed) return this.props.children;
    return this.props.handOn ? null : this.props.fallback?.(failed.error);
  }
}
