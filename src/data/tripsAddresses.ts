import { withServiceOrigin } from '../common/tables/addresses';

const hosts = {
  /** Hotel and car deals for a booking. */
  deals: 'https://deals.zentaro.example',
  needHelp: 'https://needhelp.zentaro.example',
  locations: 'https://locations.zentaro.example',
  geocoding: 'https://api.mapbox.com',
  /** Partner that knows which travel documents a country requires. */
  travelRequirements: 'https://apply.sherpa.example',
  exchangeRates: 'https://www.xe.example',
};

export const tripsHost = (name: keyof typeof hosts): string => withServiceOrigin(hosts[name]);

export const pictureHost = (): string => withServiceOrigin('https://cdn.zentaro.example');

/** Email addresses that are shown to travellers. */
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
