/** A browser's back button leaves the page, so there is no press to handle. */
export const watchBackButton = (_onPress: () => unknown) => (): void => {};
