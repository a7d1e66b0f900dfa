export const VersionSettings = {
  Codes: [] as string[],
};
