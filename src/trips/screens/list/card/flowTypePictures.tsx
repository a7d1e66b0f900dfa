/*
 * Chooses the icon, the picture with its size, and the caption that stand for a booking, by its
 * kind. Flights use the airline's image, while hotels, cars and taxis are looked up in one table
 * of placeholders and heights. There are two sets of picture details: the first gives just an
 * address and a size, and the V2 one also says how to fit the picture and whether to show the
 * caption. Sizes are given in design units and scaled in sized.
 */
import type { ReactNode } from 'react';
import type { ImageResizeMode } from 'react-native';
import { isEnglish } from '../../../../common/text/language';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { CDN_URL, formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { capitalizeEachWord } from '../../../../kit/text/textUtils';
import { getAirlineImage } from '../../../domain/booking/airlineMap';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { BuildingsIcon, CarIcon, FlightIcon, TaxiIcon } from '../../kit/productIcons';

const isFlight = (flowType?: number) => flowType === FlowType.AIR || flowType === FlowType.BREVASSA;

export function getIconForFlowType(flowType?: number): ReactNode {
  if (isFlight(flowType)) return <FlightIcon />;
  if (flowType === FlowType.HOTEL) return <BuildingsIcon height={32} width={20} />;
  if (flowType === FlowType.CAR) return <CarIcon />;
  return flowType === FlowType.AIRPORT_TRANSFER ? <TaxiIcon /> : null;
}

const { hotelPlaceholder, carPlaceholder, taxiPlaceholder } = CDN_URL.tripListing;

/**
 * Pictures that the newer card shows for bookings without a picture, and their heights. A car's or taxi's own picture
 * has the same height.
 */
const products: Readonly<Record<number, { placeholder: string; height: number } | undefined>> = {
  [FlowType.HOTEL]: { placeholder: hotelPlaceholder, height: 68 },
  [FlowType.CAR]: { placeholder: carPlaceholder, height: 52 },
  [FlowType.AIRPORT_TRANSFER]: { placeholder: taxiPlaceholder, height: 52 },
};

/**
 * Flights and unlisted kinds have no entry in the table and get an empty string.
 */
export const getPlaceholderImageForFlowType = (flowType?: number): string =>
  products[flowType ?? 0]?.placeholder ?? '';

/**
 * A null modifiedUrl means that there is no picture to load; the size is still given, so the space
 * can be kept.
 */
export type HeadPicture = {
  modifiedUrl: string | null;
  imageHeight: number;
  imageWidth: number;
  /** Shows the caption below the picture. */
  showTitle?: boolean;
  justifyContentCenter?: boolean;
  imageResizeMode?: ImageResizeMode;
};

const sized = (modifiedUrl: string | null, height: number, width: number): HeadPicture => ({
  modifiedUrl,
  imageHeight: normalizeHeight(height),
  imageWidth: normalizeWidth(width),
});

/**
 * Does not put in a placeholder when the address is empty; getPlaceholderImageForFlowType gives
 * that separately.
 */
export function getImageDetailsForFlowType(flowType?: number, address = '', airlineCode = ''): HeadPicture {
  if (isFlight(flowType)) return sized(getAirlineImage(airlineCode), 28, 28);
  return products[flowType ?? 0] ? sized(formatUrl(address), 40, 40) : sized(null, 28, 28);
}

export function getImageDetailsForFlowTypeV2(flowType?: number, address = '', airlineCode = ''): HeadPicture {
  const look = { showTitle: false, justifyContentCenter: false, imageResizeMode: 'contain' } as const;
  // showTitle comes after the spread of look, which would otherwise set it back to false.
  if (isFlight(flowType)) return { ...look, ...sized(getAirlineImage(airlineCode), 32, 36), showTitle: true };
  const product = products[flowType ?? 0];
  if (!product) return { ...look, ...sized(null, 32, 36) };
  // Only a hotel's own photo fills its frame: it is 78 high and cropped by cover. Without an
  // address the hotel gets its placeholder at 68, shown whole by contain. A car is 52 high either
  // way.
  const fills = flowType === FlowType.HOTEL && Boolean(address);
  return {
    ...look,
    ...sized(address ? formatUrl(address) : product.placeholder, fills ? 78 : product.height, 60),
    justifyContentCenter: true,
    imageResizeMode: fills ? 'cover' : 'contain',
  };
}

/** Returns the caption below the picture, such as "Round trip", the number of rooms or the rental company. */
export function getContentForFlowType(
  flowType?: number,
  tripType?: string,
  roomCount?: number,
  company?: string,
): string | undefined {
  // French and Spanish capitalise only the first word, as in "Aller simple".
  if (isFlight(flowType) && !isEnglish()) return tripType;
  // Two rooms give "Room: 2". A missing count or 0 gives an empty caption instead of "Room: 0".
  if (flowType === FlowType.HOTEL)
    return roomCount && roomCount > 0 ? `${globalThis.iLn.SelfServeResources.RoomCount}${roomCount}` : '';
  // Hotels have returned above, so the company is used for cars and taxis only. An unlisted kind
  // gets an empty caption.
  const text = isFlight(flowType) ? tripType : products[flowType ?? 0] ? company : '';
  // A missing or empty text is returned as it is. "FERNWAY" becomes "Fernway".
  return text && capitalizeEachWord(text);
}
