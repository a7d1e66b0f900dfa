import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { Sheet } from '../../../../common/ui/Sheet';
import { CLOSE_ID } from '../../../../common/ui/sheetFocus';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment, selectUpsell } from '../../../store/payment/paymentSelectors';
import type { BrandFeature } from '../../../store/payment/records';
import { Currency } from '../../../ui/Currency';
import { FeatureList } from '../../../ui/fareBrands/FeatureList';
import { groupFeatures, isFoldable } from '../../../ui/fareBrands/features';
import { upsellPopupStyles } from '../../../ui/fareBrands/upsellPopupStyles';
import { isDarkSkin } from '../../../ui/skins/airSkin';
import { manageUpsellPopupDisplay } from './changeBrand';
import { ADVANTAGES_AT_FIRST, SIGNS } from './upgradeRules';
import { priceNote, useUpgrades } from './useUpgrades';

const AIRLINE_WITHOUT_CHANGES = 'AA';

type BrandBoxProps = {
  name: string;
  /** Extra price of the brand per traveller. The heading is hidden if undefined. */
  price?: number;
  note: string;
  features?: BrandFeature[] | null;
  children: ReactNode;
};

function BrandBox({ name, price, note, features, children }: BrandBoxProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const [isOpen, setOpen] = useState(false);
  const list = features ?? [];
  return (
    <View style={[upsellPopupStyles.upgradeBox, styles.box]}>
      {price !== undefined && (
        <View style={upsellPopupStyles.basicEcoHeader}>
          <View style={upsellPopupStyles.headingMain}>
            <Text role="heading" style={styles.name}>
              {name}
            </Text>
          </View>
          <View style={upsellPopupStyles.priceHeadingMain}>
            <View style={styles.price}>
              <Text style={styles.sign}>{price < 0 ? '-' : '+'}</Text>
              <Currency
                amount={Math.abs(price)}
                currencySize={18}
                currencySupSize={12}
                currencyBold
                currencyColor={colors.text}
              />
            </View>
            {note !== '' && <Text style={styles.small}>{note}</Text>}
          </View>
        </View>
      )}
      <View style={styles.section}>
        <FeatureList
          groups={groupFeatures(
            list,
            SIGNS.question,
            isOpen ? Number.POSITIVE_INFINITY : ADVANTAGES_AT_FIRST.question,
          )}
          colors={{
            included: upsellPopupStyles.checkIcon.color,
            missing: isDarkSkin() ? colors.error : upsellPopupStyles.closeIcon.color,
          }}
          isFoldable={isFoldable(list, ADVANTAGES_AT_FIRST.question)}
          isOpen={isOpen}
          onToggle={() => setOpen(!isOpen)}
        />
        {children}
      </View>
    </View>
  );
}

/** Asks once, when the checkout opens, whether to upgrade the fare to the next better brand. */
export function DynamicUpsellPopup() {
  const dispatch = useAppDispatch();
  const { showUpsellPopup, contractDetail } = useAppSelector(selectUpsell);
  const isSoldOut = useAppSelector((state) => selectPayment(state).verificationStatus === 'SOLDOUT');
  const { upsellInfo, isEachWay, seated, perPerson, change } = useUpgrades();
  const styles = sheet(useColors());
  const brand = upsellInfo?.FareFamilies?.[0];
  if (!showUpsellPopup || isSoldOut || !upsellInfo || !brand || contractDetail?.IsBrevassa) return null;
  if (!upsellInfo.DefaultCabinAttribute?.length || brand.DisplayPrice === 0) return null;

  const texts = globalThis.iLn.PaymentResources;
  const close = () => dispatch(manageUpsellPopupDisplay(false));
  const choose = (...choice: Parameters<typeof change>) => {
    change(...choice);
    close();
  };
  const { DefaultCabin, UpsellFlightDetails } = upsellInfo;
  const forbidsChanges =
    UpsellFlightDetails?.every(({ AirlineCode }) => AirlineCode === AIRLINE_WITHOUT_CHANGES) ?? false;
  const price = Math.round(brand.DisplayPrice * 100) / 100;
  const note = priceNote(isEachWay && texts.EachWay, seated > 1 && texts.PerPerson);
  const header = (
    <View style={[upsellPopupStyles.upsellPopupHeader, styles.header]}>
      <Text accessibilityRole="header" style={[upsellPopupStyles.upsellPopupHeaderText, styles.title]}>
        {texts.UpgradeHeaderText}
      </Text>
      <PressArea
        onPress={close}
        accessibilityLabel={globalThis.iLn.HomeResources.Close}
        style={upsellPopupStyles.popupClose}
        testID={CLOSE_ID}
      >
        <Mark name="cross" color={upsellPopupStyles.closeBtnIcon.color} />
      </PressArea>
    </View>
  );
  return (
    <Sheet title={texts.UpgradeHeaderText} place="page" header={header} onRequestClose={close}>
      <ScrollView overScrollMode="never" contentContainerStyle={upsellPopupStyles.upsellPopupWrap}>
        <BrandBox name={DefaultCabin} price={0} note={note} features={upsellInfo.DefaultCabinAttribute}>
          {forbidsChanges && <Text style={styles.terms}>{texts.TermConditionsOfBE}</Text>}
          <PressArea onPress={() => choose(0, true, 0)} style={[styles.button, styles.proceed]}>
            <Text style={styles.proceedText}>{parameterizedString(texts.ProceedWith, DefaultCabin)}</Text>
          </PressArea>
        </BrandBox>
        <BrandBox
          name={brand.fareFamily}
          price={price === 0 ? undefined : perPerson(price)}
          note={note}
          features={brand.Attributes}
        >
          <PressArea
            onPress={() => choose(1, true, brand.BrandOrder, brand.fareFamily)}
            style={[styles.button, styles.upgrade]}
          >
            <Text numberOfLines={2} style={upsellPopupStyles.upgradeButtonText}>
              {`${texts.UpgradeTo} ${brand.fareFamily}`}
            </Text>
          </PressArea>
        </BrandBox>
      </ScrollView>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    header: { backgroundColor: colors.bar },
    title: { flex: 1 },
    box: { backgroundColor: colors.card, borderWidth: 1, borderColor: colors.border },
    name: { flexShrink: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    price: { flexDirection: 'row', alignItems: 'baseline' },
    sign: { fontSize: 18, fontWeight: 'bold', color: colors.text },
    small: { fontSize: 12, color: colors.textSoft },
    section: { padding: 12, gap: 12 },
    terms: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: colors.text },
    button: {
      minHeight: 44,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
    },
    upgrade: { backgroundColor: colors.action },
    proceed: { borderWidth: 1, borderColor: colors.link },
    proceedText: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: colors.link },
  }),
);
