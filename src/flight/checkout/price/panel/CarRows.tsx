import { Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { useColors } from '../../../../common/ui/colors';
import { RemoveCross, SumRow, sheet } from './PriceRow';
import type { SelectedCar } from './panelProps';
import type { PricePanel } from './usePricePanel';

type CarRowsProps = { panel: PricePanel; car: SelectedCar; onRemove?: () => void };

export function CarRows({ panel, car, onRemove }: CarRowsProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.PaymentResources;
  const { rentalDays = 0, TotalTaxesAndFees = 0, insuranceAmount = 0 } = car;
  const code = ` (${panel.currency.code})`;
  const rental = (
    <View style={styles.inLine}>
      <Text style={[styles.text, { flexShrink: 1 }]}>
        {`${texts.BaseRentalPricex} ${rentalDays} ${texts.Days}`}
      </Text>
      {onRemove && <RemoveCross label={texts.RemoveCar} onPress={onRemove} />}
    </View>
  );
  return (
    <View
      style={[
        styles.rule,
        {
          borderStyle: 'dashed',
          borderBottomWidth: 1,
          borderTopWidth: 1,
          borderColor: colors.border,
          paddingVertical: 8,
        },
      ]}
    >
      <Text role="heading" style={[styles.text, styles.bold]}>
        {`${texts.CarPriceDetails}${code}`}
      </Text>
      <SumRow label={rental} value={car.RentalSubTotal ?? 0} />
      {TotalTaxesAndFees > 0 && <SumRow label={texts.TaxesAndSurcharges} value={TotalTaxesAndFees} />}
      <SumRow label={texts.BookingFee} value={car.BookingFee ?? 0} />
      {insuranceAmount > 0 && (
        <SumRow
          label={parameterizedString(texts.ProtectYourCar, `${rentalDays} ${texts.Days}`)}
          value={insuranceAmount}
        />
      )}
      <SumRow label={`${texts.SubTotalPrice}${code}`} value={car.TotalCost ?? 0} isBold />
    </View>
  );
}
