const bar = (index: number) => ({
  ty: 4,
  nm: `bar ${index}`,
  ip: 0,
  op: 60,
  st: 0,
  ks: {
    o: {
      a: 1,
      k: [
        { t: 0, s: [30] },
        { t: 15 + index * 10, s: [100] },
        { t: 60, s: [30] },
      ],
    },
    r: { a: 0, k: 0 },
    p: { a: 0, k: [30 + index * 30, 50, 0] },
    a: { a: 0, k: [0, 0, 0] },
    s: { a: 0, k: [100, 100, 100] },
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        { ty: 'rc', p: { a: 0, k: [0, 0] }, s: { a: 0, k: [18, 40] }, r: { a: 0, k: 5 } },
        { ty: 'fl', c: { a: 0, k: [0.36, 0.55, 0.94, 1] }, o: { a: 0, k: 100 } },
        {
          ty: 'tr',
          p: { a: 0, k: [0, 0] },
          a: { a: 0, k: [0, 0] },
          s: { a: 0, k: [100, 100] },
          r: { a: 0, k: 0 },
          o: { a: 0, k: 100 },
        },
      ],
    },
  ],
});
/** Animation in the tour of a trip's seat map, in the Lottie format. */
export const seatColumns = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: 60,
  w: 120,
  h: 100,
  nm: 'seats',
  ddd: 0,
  assets: [],
  layers: [0, 1, 2].map((index) => ({ ind: index + 1, ...bar(index) })),
};
