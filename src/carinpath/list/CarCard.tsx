import { type ComponentType, useState } from 'react';
import { Image as Picture, StyleSheet, View } from 'react-native';
import { withServiceOrigin } from '../../common/tables/addresses';
import { withColon } from '../../common/text/withColon';
import { type Colors, useColors } from '../../common/ui/colors';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { Button } from '../../kit/controls/Button';
import { ButtonType } from '../../kit/controls/buttonLooks';
import { Image } from '../../kit/pictures/Image';
import { InfoIconV2, type TooltipState } from '../../kit/sheets/InfoIcon';
import { TooltipPosition } from '../../kit/sheets/modalSettings';
import { PriceBlock } from '../../kit/text/PriceBlock';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../kit/theme/look';
import type { CarDeal } from '../carRecords';
import { getVerifyCarLoaderSelector, selectVerifiedCarId } from '../store/carSelectors';
import { useCarSelector } from '../store/carStore';
import { CarLuggageIcon, PersonIcon, TickIcon } from './carDrawings';
import { getDollarAndCents } from './carPrice';
import type { CarTexts } from './useCarList';

type CarCardProps = {
  car: CarDeal;
  carIndex: number;
  /** Index of the card whose car was selected last, and of the one whose car was no longer available. -1 for none. */
  selectedCarIndex: number;
  unavailableCarIndex: number;
  resources: Partial<CarTexts>;
  onPress: (carId: string, carIndex: number) => void;
  onRemove: (carId: string) => void;
};

const pictureAt = (address?: string) => address && withServiceOrigin(`https:${address}`);

const LOGO = { width: 60, height: 25 };

function Capacity({
  Icon,
  value,
  label,
}: {
  Icon: ComponentType<{ color?: string }>;
  value?: number | string;
  label: string;
}) {
  const colors = useKitColors();
  const styles = sheet(colors);
  if (!value) return null;
  return (
    <View style={styles.inLine} accessible accessibilityLabel={`${withColon(label)} ${value}`}>
      <Icon color={colors.Text.Secondary} />
      <ResponsiveText style={styles.text}>{value}</ResponsiveText>
    </View>
  );
}

function Features({ car: { CompanyDetails, CarType } }: { car: CarDeal }) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const lines = [
    CompanyDetails?.RentalDeskLocation,
    CarType?.AirConditioningDescription,
    CarType?.TransmissionDescription,
  ];
  return lines.filter(Boolean).map((line) => (
    <View key={line} style={styles.inLine}>
      <TickIcon color={colors.Text.Secondary} />
      <ResponsiveText style={[styles.text, styles.fill]}>{line}</ResponsiveText>
    </View>
  ));
}

function Notes({ car, resources }: Pick<CarCardProps, 'car' | 'resources'>) {
  const styles = sheet(useKitColors());
  const [tooltip, setTooltip] = useState<TooltipState>({ visible: false });
  return (
    <View>
      <ResponsiveText style={styles.note}>{resources.minDriverAge}</ResponsiveText>
      <View style={styles.inLine}>
        <ResponsiveText style={styles.note}>{resources.cancelRefundPolicy}</ResponsiveText>
        <InfoIconV2
          width={14}
          height={14}
          showAbove
          tooltipPosition={TooltipPosition.ABOVE}
          tooltipTitle={resources.cancelRefundPolicy}
          tooltipContent={car.CancellationPolicy}
          showTooltip={tooltip}
          setShowTooltip={setTooltip}
          onPress={({ nativeEvent: { locationX, locationY, pageX, pageY } }) =>
            setTooltip({ visible: true, payload: { locationX, locationY, pageX, pageY } })
          }
        />
      </View>
    </View>
  );
}

function Price({ car, resources }: Pick<CarCardProps, 'car' | 'resources'>) {
  const styles = sheet(useKitColors());
  const [logoHeight, setLogoHeight] = useState(LOGO.height);
  return (
    <View style={styles.priceRow}>
      <View style={[styles.logo, { height: normalizeHeight(logoHeight) }]}>
        <Image
          uri={pictureAt(car.CompanyDetails?.Image)}
          onSetDimensions={({ width, height }) =>
            setLogoHeight(Math.min(height, (LOGO.width * height) / width || LOGO.height))
          }
        />
      </View>
      <PriceBlock
        price={getDollarAndCents(car.CarPriceSpecification?.TotalCost)}
        note={resources.taxesAndFee}
        testID="car-price"
      />
    </View>
  );
}

export function CarCard(props: CarCardProps) {
  const { car, carIndex, selectedCarIndex, unavailableCarIndex, resources, onPress, onRemove } = props;
  const styles = sheet(useKitColors());
  const pageColors = useColors();
  // Ids are sent as numbers or as text.
  const isVerified = String(useCarSelector(selectVerifiedCarId)) === String(car.CarID);
  const isPending = Boolean(useCarSelector(getVerifyCarLoaderSelector)) && selectedCarIndex === carIndex;
  const isUnavailable = unavailableCarIndex === carIndex;
  const { TypeName, Name, ImageURL, AllowedPassengerCapacity, AllowedLuggageCapacity } = car.CarType ?? {};
  const { Passengers, Bags } = globalThis.iLn.CarResources;
  let label = resources.add_to_trip;
  if (isVerified) label = resources.remove_from_trip;
  else if (isUnavailable) label = resources.not_available;
  const look = buttonLook(pageColors, isVerified);
  const press = () => {
    if (isVerified) onRemove(car.CarID);
    else if (!isPending) onPress(car.CarID, carIndex);
  };

  return (
    <View style={[styles.card, isVerified && styles.chosen]} testID={`car-card-${carIndex}`}>
      <View>
        <ResponsiveText style={styles.type}>{TypeName}</ResponsiveText>
        <ResponsiveText style={styles.text} numberOfLines={2}>
          {Name}
        </ResponsiveText>
      </View>
      <Picture
        source={{ uri: pictureAt(ImageURL) }}
        resizeMode="contain"
        style={styles.picture}
        accessibilityElementsHidden
        importantForAccessibility="no"
      />
      <View style={styles.capacities}>
        <Capacity Icon={PersonIcon} value={AllowedPassengerCapacity} label={Passengers} />
        <Capacity Icon={CarLuggageIcon} value={AllowedLuggageCapacity} label={Bags} />
      </View>
      <View>
        <Features car={car} />
      </View>
      <View style={styles.bottom}>
        <Notes car={car} resources={resources} />
        <Price car={car} resources={resources} />
        <Button
          haptics
          type={ButtonType.SECONDARY}
          disabled={isUnavailable}
          loader={isPending}
          onPress={press}
          accessibilityLabel={`${withColon(label ?? '')} ${Name ?? ''}`}
          containerStyle={[styles.button, look.container]}
          activeContainerStyle={look.container}
          style={look.label}
          testID="car-button"
        >
          {label}
        </Button>
      </View>
    </View>
  );
}

const buttonLook = ({ accent, onAccent, infoGround, info }: Colors, isVerified: boolean) => ({
  container: { backgroundColor: isVerified ? infoGround : accent },
  label: { color: isVerified ? info : onAccent, fontSize: Math.max(14, normalize(16)) },
});

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      width: normalizeWidth(258),
      flexGrow: 1,
      padding: normalize(12),
      gap: normalizeHeight(8),
      borderRadius: 8,
      borderWidth: 1,
      borderColor: colors.Border,
      backgroundColor: colors.Light,
    },
    chosen: { borderColor: colors.Input.ActiveBorder },
    type: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: colors.Text.Primary },
    text: { fontSize: 14, lineHeight: 20, color: colors.Text.Secondary },
    note: { fontSize: 12, lineHeight: 18, color: colors.Text.Secondary },
    picture: { width: '100%', height: normalizeHeight(85) },
    capacities: { flexDirection: 'row', gap: 16 },
    inLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    fill: { flex: 1 },
    // Aligns the buttons of all cards in a row.
    bottom: { marginTop: 'auto', gap: normalizeHeight(8) },
    priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    logo: { width: normalizeWidth(LOGO.width), justifyContent: 'center' },
    button: { minHeight: 44 },
  }),
);
