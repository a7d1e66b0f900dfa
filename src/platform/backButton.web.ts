/** A browser's own back button leaves the page, so there is nothing to take over. */
export const watchBackButton = (_onPress: () => unknown) => (): void => {};
