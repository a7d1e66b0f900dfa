/*
 * Draws the head of a trip's card: a picture of the airline or product with a caption, in two
 * versions. Each version asks its own function in `flowTypePictures` for the picture's address and
 * size and hands the result to `Picture`, which shows the image or falls back to an icon. The
 * captions of both come from `captionOf`, so their wording is the same. Failure to load is
 * remembered inside `Picture`, separately for each card.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getFlightTripType } from '../../../domain/booking/flightSegments';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import {
  getContentForFlowType,
  getIconForFlowType,
  getImageDetailsForFlowType,
  getImageDetailsForFlowTypeV2,
  type HeadPicture,
} from './flowTypePictures';

type HeadProps = { flowType?: number; trip: TripListItem };

/** Falls back to a drawing if there is no picture or if it fails to load. */
function Picture({
  flowType,
  picture,
  hasPicture,
}: {
  flowType?: number;
  picture: HeadPicture;
  /**
   * Lets the caller rule out the image even if `picture` has an address. `TripHeadIconV2` sets it
   * only if the trip has an image or airline code; `TripHeadIconV3` always sets it, so there the
   * address alone decides.
   */
  hasPicture: boolean;
}) {
  const styles = tripListHeadIconStyles(useKitColors());
  // Holds the address that failed rather than a plain yes or no. If `a.png` fails and the trip
  // then gets `b.png`, the two differ and the new image is tried without any reset.
  const [failedUrl, setFailedUrl] = useState<string>();
  const { modifiedUrl, imageHeight: height, imageWidth: width, imageResizeMode = 'contain' } = picture;
  // Comes after the hooks, so their order stays the same when a picture fails and the icon takes
  // over. Setting `failedUrl` triggers the render that ends up here.
  if (!hasPicture || !modifiedUrl || failedUrl === modifiedUrl) return getIconForFlowType(flowType);
  return (
    <View style={[styles.picture, { height, width }]}>
      <Image
        source={{ uri: modifiedUrl }}
        style={StyleSheet.absoluteFill}
        resizeMode={imageResizeMode}
        onError={() => setFailedUrl(modifiedUrl)}
        aria-hidden
      />
    </View>
  );
}

/**
 * Trips may carry the number of rooms under either of two spellings. Because of `||`, a 0 in the
 * first also moves on to the second: 0 and 2 give 2.
 */
const captionOf = (flowType: number | undefined, trip: TripListItem) =>
  getContentForFlowType(
    flowType,
    getFlightTripType(trip.TripType),
    trip.NumberOfRooms || trip.NumberofRooms,
    trip.CarCompanyName,
  );

/** Logo of the airline or picture of the product, above a short caption. */
export function TripHeadIconV2({ flowType = FlowType.NONE, trip }: HeadProps) {
  const styles = tripListHeadIconStyles(useKitColors());
  // When space is short, `wideHead` is applied after `head` and so overrides its width and
  // direction: picture and caption then stand side by side across the full width.
  const isCrowded = useIsCrowded();
  const { ImageURL, AirlineCode } = trip;
  return (
    <View style={[styles.head, isCrowded && styles.wideHead]}>
      <Picture
        flowType={flowType}
        picture={getImageDetailsForFlowType(flowType, ImageURL, AirlineCode)}
        hasPicture={Boolean(ImageURL || AirlineCode)}
      />
      <ResponsiveText style={styles.caption}>{captionOf(flowType, trip)}</ResponsiveText>
    </View>
  );
}

/** Like `TripHeadIconV2`, but without a background. Only flights have a caption. */
export function TripHeadIconV3({ flowType = FlowType.NONE, trip }: HeadProps) {
  const styles = tripListHeadIconStyles(useKitColors());
  // The picture's details also steer the layout here: `justifyContentCenter` centres the content
  // vertically, and `showTitle` decides whether there is a caption.
  const picture = getImageDetailsForFlowTypeV2(flowType, trip.ImageURL, trip.AirlineCode);
  return (
    <View style={[styles.headV3, picture.justifyContentCenter && styles.centred]}>
      <Picture flowType={flowType} picture={picture} hasPicture />
      {picture.showTitle && (
        <ResponsiveText style={[styles.caption, styles.captionV3]}>
          {captionOf(flowType, trip)}
        </ResponsiveText>
      )}
    </View>
  );
}

/**
 * Later entries in a style array win, so `wideHead`, `centred` and `captionV3` list only what they
 * change. The head's minimum matters on narrow cards: 20% of 300 is 60, so 64 applies, while 20%
 * of 400 gives 80.
 */
const tripListHeadIconStyles = kitThemed((colors) =>
  StyleSheet.create({
    head: {
      width: '20%',
      // Fits the longest word of a caption, even on the narrowest phone.
      minWidth: 64,
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeHeight(4),
      paddingHorizontal: 2,
      paddingVertical: normalizeHeight(8),
      backgroundColor: colors.HighlightBackground,
      borderTopLeftRadius: 8,
      borderBottomLeftRadius: 8,
    },
    // Above the trip instead of beside it.
    wideHead: { width: '100%', flexDirection: 'row', gap: normalizeWidth(8) },
    headV3: { width: normalizeWidth(63), alignItems: 'center', gap: normalizeHeight(4) },
    centred: { justifyContent: 'center' },
    picture: { overflow: 'hidden', borderRadius: 4, backgroundColor: colors.Light },
    caption: {
      fontSize: 11,
      lineHeight: 14,
      fontWeight: 'bold',
      textAlign: 'center',
      color: colors.Text.SecondaryHeading,
    },
    captionV3: { color: colors.Text.QuadTertiaryHeading },
  }),
);
