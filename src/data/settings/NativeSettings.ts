export const NativeSettings = {
  EnableFontScaling: false,
  EnableSeatmap: true,
  TopOnDs: ['FLIGHTS'],
};
