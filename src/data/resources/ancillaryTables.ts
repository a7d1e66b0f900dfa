export type AncillaryWording = {
  protection: string[];
  protectionUpgrade: [benefit: string, cover: string][];
  baggageProtection: [benefit: string, cover: string][];
  travelAssist: string[];
  checkIn: string[];
  /** The third text lists the other purchases that are not refunded. */
  cancelAnytime: [string, string, string];
  connections: [benefit: string, meaning: string][];
  flightWatch: string[];
  lostBags: string[];
  /** Names of purchases other than the flight, for the third text of `cancelAnytime`. */
  bought: { seats: string; baggage: string; otherAddons: string; addons: string };
  covered: string;
  hotel: string[];
  car: string[];
};

const bullets = (texts: readonly string[]) => texts.map((text) => ({ type: 'BULLET_POINT', text }));

const withCover = (pairs: AncillaryWording['protectionUpgrade']) =>
  pairs.map(([text, condition]) => ({ type: 'BULLET_POINT', text, condition }));

const amounts: Readonly<Record<string, number>> = {
  '{{medicalAmount}}': 10000,
  '{{delayAmount}}': 500,
  '{{collisionAmount}}': 35000,
};

const covered = (heading: string, texts: readonly string[]) =>
  JSON.stringify([
    {
      type: 'BULLET_HEADER',
      text: heading,
      subPoints: texts.map((text) => ({
        type: 'BULLET_POINT',
        text,
        values: Object.entries(amounts)
          .filter(([placeholder]) => text.includes(placeholder))
          .map(([placeholder, value]) => ({ type: 'amount', placeholder, value })),
      })),
    },
  ]);

/**
 * Returns the texts as JSON, which is the format in which the services can override them. The details of add-ons are
 * keyed by service code.
 */
export function ancillaryTables(words: AncillaryWording) {
  const [first, second, third] = words.cancelAnytime;
  const details = JSON.stringify({
    10: bullets(words.protection),
    15: withCover(words.protectionUpgrade),
    41: withCover(words.baggageProtection),
    45: bullets(words.travelAssist),
    70: bullets(words.checkIn),
    89: [...bullets([first, second]), { type: 'BULLET_POINT', text: third, contentMap: words.bought }],
    97: words.connections.map(([text, description]) => ({ type: 'BULLET_POINT', text, description })),
    130: bullets(words.flightWatch),
    220: bullets(words.lostBags),
  });
  return {
    AncillaryDetails: details,
    /** Used by the newer cards. Same content unless the services override it. */
    AncillaryDetailsV2: details,
    HotelInsuranceDetails: covered(words.covered, words.hotel),
    CarInsuranceDetails: covered(words.covered, words.car),
  };
}

/** Returns a note as JSON. The words in double braces become a link to `page`. */
export const note = (text: string, page?: string): string =>
  JSON.stringify({
    DisclaimerDescription: text,
    DisclaimerMap: page ? { [/{{(.*?)}}/.exec(text)?.[1] ?? '']: page } : {},
  });
