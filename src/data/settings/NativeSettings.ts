export const NativeSettings = {
  EnableAutoSuggestAir: true,
  EnableFontScaling: false,
  EnableSeatmap: true,
  TopOnDs: ['FLIGHTS'],
};
