import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ignoreWhileRunning } from '../../../common/async/ignoreWhileRunning';
import { logFailure } from '../../../common/safeLog';
import { asTitle } from '../../../common/text/language';
import { toCamelCase } from '../../../common/text/toCamelCase';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { selectFareFamily } from '../../store/listing/listingSelectors';
import type { BrandFeature } from '../../store/payment/records';
import { Currency } from '../../ui/Currency';
import { FeatureList } from '../../ui/fareBrands/FeatureList';
import { featureRows, type SignTable } from '../../ui/fareBrands/features';
import { upsellPopupStyles } from '../../ui/fareBrands/upsellPopupStyles';
import { useSkin } from '../../ui/skins/airSkin';
import type { FareFamily, FareFamilyModel } from '../choice/fareFamilies';
import { type FareChoice, selectContract } from '../choice/selectContract';

type BrandProps = {
  name: string;
  difference?: number;
  price?: number;
  attributes?: BrandFeature[];
  isFolded: boolean;
  onToggle: () => void;
  children: ReactNode;
};

/** Whether each brand is initially collapsed, by its order. The chosen fare's own brand is 0. */
const FOLDED_AT_FIRST = [false, false, true, true];

const SIGNS: SignTable = { F: 'included', D: 'missing', other: 'extra' };
const capitalized = (description: string) => ({ text: asTitle(description, toCamelCase) });

/** Returns the price rounded to cents, or undefined if the service sent none. */
function priceOf(value?: number | string): number | undefined {
  const price = Number.parseFloat(String(value));
  return Number.isNaN(price) ? undefined : Math.round(price * 100) / 100;
}

function Brand({ name, difference, price, attributes, isFolded, onToggle, children }: BrandProps) {
  const { Plus, PerPerson } = globalThis.iLn.ListingResources;
  const colors = useColors();
  const styles = sheet(colors);
  const { textTertiary } = useSkin();
  return (
    <View style={[upsellPopupStyles.upgradeBox, styles.box]}>
      <PressArea onPress={onToggle} aria-expanded={!isFolded} style={upsellPopupStyles.basicEcoHeader}>
        <View style={upsellPopupStyles.headingMain}>
          <Text style={styles.name}>{name}</Text>
          <View style={[upsellPopupStyles.deltaArrow, !isFolded && styles.open]}>
            <Mark name="down" size={18} color={upsellPopupStyles.chevronIcon.color} />
          </View>
        </View>
        <View style={upsellPopupStyles.priceHeadingMain}>
          {difference !== undefined && (
            <View style={styles.price}>
              <Text style={styles.sign}>{difference < 0 ? '-' : Plus}</Text>
              <Currency
                amount={Math.abs(difference)}
                currencySize={18}
                currencySupSize={12}
                currencyBold
                currencyColor={colors.text}
              />
            </View>
          )}
          {price !== undefined && (
            <View style={styles.price}>
              <Currency amount={price} currencySupSize={9} currencyColor={textTertiary.color as string} />
              <Text style={[styles.small, textTertiary]}>{` ${PerPerson}`}</Text>
            </View>
          )}
        </View>
      </PressArea>
      {!isFolded && (
        <View style={styles.section}>
          <FeatureList groups={[{ rows: featureRows(attributes ?? [], SIGNS, capitalized) }]} />
          {children}
        </View>
      )}
    </View>
  );
}

/**
 * Compares the brands of a fare that was chosen in the results. Every way to close this page takes the fare in one of
 * them.
 */
export function FareFamilyForAirline() {
  const dispatch = useAppDispatch();
  const fareFamily = useAppSelector(selectFareFamily);
  const styles = sheet(useColors());
  const { buttonBorderColor } = useSkin();
  const [folded, setFolded] = useState(FOLDED_AT_FIRST);
  const [selectFare] = useState(() =>
    ignoreWhileRunning((choice: FareChoice) => dispatch(selectContract(choice))),
  );
  const model = fareFamily.farefamilyModel as FareFamilyModel | null;
  const contract = fareFamily.selectedContract;
  if (!model || !contract) return null;

  const texts = globalThis.iLn.ListingResources;
  const choose = (brandOrder = 0, fareFamilyId: FareFamily['contractId'] = -1) => {
    selectFare({ contract, cntIndex: model.ContractIndex, brandOrder, fareFamilyId }).catch(
      (error: unknown) => logFailure('Failed to select a fare in the brand comparison', error),
    );
  };
  const toggle = (key: number) => () =>
    setFolded((flags) => Object.assign([...flags], { [key]: !flags[key] }));
  const price = priceOf(model.DisplayPrice);
  const header = (
    <View style={[upsellPopupStyles.upsellPopupHeader, styles.header]}>
      <Text accessibilityRole="header" style={upsellPopupStyles.upsellPopupHeaderText}>
        {texts.UpgradeHeaderMsg}
      </Text>
      <PressArea
        onPress={() => choose()}
        accessibilityLabel={texts.Close}
        style={upsellPopupStyles.popupClose}
      >
        <Mark name="cross" color={upsellPopupStyles.closeBtnIcon.color} />
      </PressArea>
    </View>
  );

  return (
    // The phone's back button does nothing here: the fare is chosen, and only its brand is still open.
    <Sheet title={texts.UpgradeHeaderMsg} place="page" header={header} onRequestClose={() => {}}>
      <ScrollView overScrollMode="never" contentContainerStyle={upsellPopupStyles.upsellPopupWrap}>
        <Brand
          name={model.DefaultCabin}
          difference={0}
          price={price}
          attributes={model.DefaultCabinAttribute}
          isFolded={Boolean(folded[0])}
          onToggle={toggle(0)}
        >
          <PressArea
            onPress={() => choose()}
            style={[upsellPopupStyles.blueButton, buttonBorderColor, styles.box]}
          >
            <Text style={[upsellPopupStyles.blueButtonText, styles.keep]}>
              {`${texts.ContinueWith} ${model.DefaultCabin}`}
            </Text>
          </PressArea>
        </Brand>
        {model.FareFamilies.map((family) => {
          const familyPrice = priceOf(family.DisplayPrice);
          return (
            <Brand
              key={family.contractId}
              name={family.fareFamily}
              difference={familyPrice === undefined || price === undefined ? undefined : familyPrice - price}
              price={familyPrice}
              attributes={family.Attributes}
              isFolded={Boolean(folded[family.BrandOrder])}
              onToggle={toggle(family.BrandOrder)}
            >
              <PressArea
                onPress={() => choose(family.BrandOrder, family.contractId)}
                style={upsellPopupStyles.upgradeButton}
              >
                <Text style={upsellPopupStyles.upgradeButtonText}>
                  {`${texts.UpgradeTo} ${family.fareFamily}`}
                </Text>
              </PressArea>
            </Brand>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}

export default FareFamilyForAirline;

const sheet = themed((colors) =>
  StyleSheet.create({
    header: { backgroundColor: colors.bar },
    box: { backgroundColor: colors.card },
    name: { flexShrink: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    keep: { color: colors.link },
    open: { transform: [{ rotate: '180deg' }] },
    price: { flexDirection: 'row', alignItems: 'baseline' },
    sign: { fontSize: 18, fontWeight: 'bold', color: colors.text },
    small: { fontSize: 12 },
    section: { padding: 12, gap: 10 },
  }),
);
