/** What the cards of the add-ons say. A pair is a benefit and how far it goes. */
export type AncillaryWording = {
  protection: string[];
  protectionUpgrade: [benefit: string, cover: string][];
  baggageProtection: [benefit: string, cover: string][];
  travelAssist: string[];
  checkIn: string[];
  /** The third one names what else was bought and is not refunded. */
  cancelAnytime: [string, string, string];
  /** What each benefit is called, and what it means. */
  connections: [benefit: string, meaning: string][];
  flightWatch: string[];
  lostBags: string[];
  /** What was bought beside the flight, for the third line of "cancel anytime". */
  bought: { seats: string; baggage: string; otherAddons: string; addons: string };
  covered: string;
  hotel: string[];
  car: string[];
};

const bullets = (texts: readonly string[]) => texts.map((text) => ({ type: 'BULLET_POINT', text }));

const withCover = (pairs: AncillaryWording['protectionUpgrade']) =>
  pairs.map(([text, condition]) => ({ type: 'BULLET_POINT', text, condition }));

/** The amounts that texts on stays and rentals name, by their placeholders. */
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

/** The tables in JSON by the services' codes, since the services can replace them. */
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
    /** For the newer cards; the same until they say something else. */
    AncillaryDetailsV2: details,
    HotelInsuranceDetails: covered(words.covered, words.hotel),
    CarInsuranceDetails: covered(words.covered, words.car),
  };
}

/** A note; the words in double braces lead to the page of that name. */
export const note = (text: string, page?: string): string =>
  JSON.stringify({
    DisclaimerDescription: text,
    DisclaimerMap: page ? { [/{{(.*?)}}/.exec(text)?.[1] ?? '']: page } : {},
  });
