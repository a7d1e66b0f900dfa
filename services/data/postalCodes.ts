/** The nearest airport for each range of American ZIP codes, given by the first three digits of the range's start. */
const zipRows = `
006 SJU 010 BDL 014 BOS 028 PVD 030 BOS 039 PWM 050 BTV 060 BDL 070 EWR 100 JFK 120 SYR 140 BUF 150 PIT 169 PHL
200 DCA 206 BWI 220 IAD 230 RIC 247 PIT 270 RDU 280 CLT 290 CHS 300 ATL 314 SAV 315 ATL 320 JAX 327 MCO 330 MIA
333 FLL 334 PBI 335 TPA 339 RSW 342 TPA 347 MCO 349 PBI 350 BHM 370 BNA 380 MEM 386 MSY 398 ATL 400 SDF 430 CMH
440 CLE 450 CVG 460 IND 480 DTW 500 OMA 530 MKE 550 MSP 590 BOI 600 ORD 630 STL 640 MCI 680 OMA 700 MSY 716 MEM
730 OKC 750 DFW 770 IAH 780 SAT 786 AUS 790 DFW 798 ELP 800 DEN 832 BOI 840 SLC 850 PHX 855 TUS 859 PHX 870 ABQ
889 LAS 893 RNO 900 LAX 919 SAN 922 PSP 923 ONT 926 SNA 930 LAX 936 SJC 940 SFO 945 OAK 949 SFO 950 SJC 952 SMF
967 HNL 970 PDX 980 SEA 990 GEG 995 ANC`;
const zips = [...zipRows.matchAll(/(\d{3}) (\w{3})/g)].map(([, from = '', airport = '']) => ({
  from,
  airport,
}));

/** The nearest airport by the first letter of a Canadian postal code. */
const provinces: Readonly<Record<string, string>> = {
  A: 'YYT',
  B: 'YHZ',
  C: 'YHZ',
  E: 'YHZ',
  G: 'YQB',
  H: 'YUL',
  J: 'YUL',
  K: 'YOW',
  L: 'YYZ',
  M: 'YYZ',
  N: 'YYZ',
  P: 'YYZ',
  R: 'YWG',
  S: 'YXE',
  T: 'YYC',
  V: 'YVR',
};

/** Returns the airport near an American or Canadian postal code. The first half of a Canadian code is enough. */
export function airportOfPostalCode(text: string): string | undefined {
  const code = text.trim().toUpperCase();
  if (/^\d{5}(-\d{4})?$/.test(code)) return zips.findLast(({ from }) => from <= code.slice(0, 3))?.airport;
  return /^[A-Z]\d[A-Z]( ?\d[A-Z]\d)?$/.test(code) ? provinces[code.charAt(0)] : undefined;
}
