import { withServiceOrigin } from '../common/tables/addresses';

const hosts = {
  /** Hotel and car deals for a booking. */
  deals: 'https://deals.zentaro.example',
  needHelp: 'https://needhelp.zentaro.example',
  locations: 'https://locations.zentaro.example',
  geocoding: 'https://api.mapbox.com',
  /** The partner that knows which papers a country asks for. */
  travelRequirements: 'https://apply.sherpa.example',
  exchangeRates: 'https://www.xe.example',
};

/** Where the services and partners of the Trips screens stand that have a host of their own. */
export const tripsHost = (name: keyof typeof hosts): string => withServiceOrigin(hosts[name]);

/** The address of the picture server. */
export const pictureHost = (): string => withServiceOrigin('https://cdn.zentaro.example');

/** Whom a traveller can write to. */
export const mailboxes = {
  blueRibbonBags: 'info@blueribbonbags.example',
  zentaro: {
    billing: 'billing@zentaro.example',
    noReply: 'noreply@zentaro.example',
    feedback: 'feedback@zentaro.example',
    customers: 'myzentaro@zentaro.example',
  },
  zentaroCanada: {
    billing: 'billing@ca.zentaro.example',
    noReply: 'noreply@ca.zentaro.example',
    feedback: 'feedback@ca.zentaro.example',
    customers: 'myzentaro@ca.zentaro.example',
  },
  halvora: {
    billing: 'billing@halvora.example',
    noReply: 'noreply@halvora.example',
    care: 'tlc@halvora.example',
  },
};
