type Engine = {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, reason: unknown): void;
  }): void;
};

export function watchUnhandledRejections(listener: (reason: unknown) => void): void {
  globalThis.onunhandledrejection = (event) => listener(event?.reason ?? event);
  // The phone's JavaScript engine ignores the global handler.
  const { HermesInternal } = globalThis as { HermesInternal?: Engine };
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason),
  });
}
