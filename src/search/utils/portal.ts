import { MAIN_PORTAL, portalOf } from '../../common/tables/portals';
import { parameterizedString } from '../../common/text/placeholders';
import { addToDate, formatDate, startOfDay } from '../../common/time/dates';
import { logToHost, reportFailure } from './hostLog';

export { removeParameterFromUrl } from '../../common/links/queryString';
export { getCurrentAffiliate } from './affiliate';

const isPhone = () => globalThis.platform === 'native';
const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/**
 * The setting with the phone number for visitors from a country, and whether the text about the fee for minors includes
 * it.
 */
const countryPhones = {
  IN: ['DefaultPhoneNoIN', true],
  AU: ['DefaultPhoneNoAUS', true],
  NZ: ['DefaultPhoneNoNZ', true],
  PH: ['DefaultPhoneNoPH', true],
  PE: ['dynamicPhoneNumberPE', false],
  PR: ['dynamicPhoneNumberPR', false],
  AR: ['dynamicPhoneNumberAR', false],
  CA: ['dynamicPhoneNumberCA', false],
} as const;

/** Returns whether visitors from the country have their own phone number to call. */
export const excludeCountry = (code: string): boolean => Object.hasOwn(countryPhones, code);

/**
 * Works only on the main portal. Sets the phone number for visitors from countries that have their own. In a browser,
 * also sends visitors from Colombia from the English site to the Spanish one.
 */
export function setPhoneBasedOnLocation(): void {
  const application = settings();
  const country = globalThis.countryCode;
  if (!country || application?.PortalId !== String(MAIN_PORTAL)) return;
  if (country === 'CO' && application.CultureName === 'en-US' && !isPhone()) {
    const home = globalThis.torvikSetting.LinkSettings?.ESHomepage;
    if (home) globalThis.location.href = home;
  }
  if (!excludeCountry(country)) return;
  const [setting, isInFeeText] = countryPhones[country as keyof typeof countryPhones];
  const number = application[setting];
  if (!number) return;
  globalThis.dynamicPhoneNumber = number;
  application.DefaultPhoneNo = number;
  globalThis.iLn.Header.bookByCallPopupPhoneNo = number;
  if (isInFeeText) {
    const { Widget } = globalThis.iLn;
    Widget.FeeChargedForUnaccompaniedMinorV2 = parameterizedString(Widget.FeeForMinorsCallUs, number);
  }
}

function serverTime(): Date {
  const time = new Date(globalThis.serverDateTime ?? Number.NaN);
  if (Number.isNaN(time.getTime())) throw new Error('The server time is not known');
  return time;
}

/** Returns the day on which the current opening hours of the call-back form began. That may have been yesterday. */
function openingDay(endTime: string, dayDiff: number): Date {
  try {
    const now = serverTime();
    const isBeforeEnd = now.getHours() < Number.parseInt(endTime, 10);
    return addToDate(startOfDay(now), isBeforeEnd ? -dayDiff : 0, 'day');
  } catch (error) {
    reportFailure('homepage-header-links', 'error_getStartEndDateTime', error);
    return startOfDay(new Date());
  }
}

/** Returns when the call-back form opens and closes. */
export function getStartEndDateTime(): { startDateTime: string; endDateTime: string } {
  const { startTime = '', endTime = '', dayDiff = 0 } = globalThis.FEATURES?.isCallBackFormEnable ?? {};
  const start = openingDay(endTime, dayDiff);
  const write = (day: Date, time: string) => `${formatDate(day, 'mm/dd/yyyy')} ${time}`;
  return {
    startDateTime: write(start, startTime),
    endDateTime: write(addToDate(start, dayDiff, 'day'), endTime),
  };
}

/** Parses "mm/dd/yyyy HH:MM". */
function readMoment(text: string): Date {
  const [month = 0, day = 0, year = 0, hour = 0, minute = 0] = text.split(/[/ :]/).map(Number);
  return new Date(year, month - 1, day, hour, minute);
}

/** Returns whether the call-back form is open now, by the server's clock. */
export function dateCheck(): boolean {
  const isCallBackFormEnable = globalThis.FEATURES?.isCallBackFormEnable;
  if (!globalThis.serverDateTime || !isCallBackFormEnable) return false;
  let opening: Partial<ReturnType<typeof getStartEndDateTime>> = {};
  try {
    const { startDateTime, endDateTime } = (opening = getStartEndDateTime());
    const now = serverTime();
    return readMoment(startDateTime!) <= now && now <= readMoment(endDateTime!);
  } catch {
    logToHost('homepage-header-links', 'error_dateCheck', {
      ...opening,
      searverTime: globalThis.serverDateTime,
      isCallBackFormEnable,
      portal: settings()?.AppSortName,
    });
    return false;
  }
}

export function getCDNportalID(): string {
  const portal = Number(settings()?.PortalId) || globalThis.appSettings?.portalId;
  return portalOf(portal)?.contentNumber ?? '2';
}

export const getPortalAndDevice = () => ({
  device: globalThis.platform,
  isDesktop: globalThis.platform === 'desktop',
});

/** Returns whether the code runs on a phone and not in a browser. */
export const getBasePlatform = (): boolean =>
  typeof document === 'undefined' && globalThis.navigator?.product === 'ReactNative';

const pageComponents: Record<string, string> = { HOTELS: 'Hotel', CARS: 'Car', VACATIONS: 'Vacation' };

export const setPageComponent = (product = ''): string => pageComponents[product] ?? 'Air';
