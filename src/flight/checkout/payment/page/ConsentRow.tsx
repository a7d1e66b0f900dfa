import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { themed, useColors } from '../../../../common/ui/colors';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector } from '../../../store/hooks';
import { selectContract, selectPayment } from '../../../store/payment/paymentSelectors';
import type { StepPageProps } from '../../frame/stepPage';
import { paymentTexts } from '../../paymentTexts';

type ConsentRowProps = Pick<
  StepPageProps,
  'isCapture' | 'isCheckBoxCheck' | 'toggleCheckBox' | 'isActive' | 'setIsActive'
> & {
  /** Renders the experiment's variant, which has a warning colour and does not mention nearby airports. */
  isTest?: boolean;
  /** Action of the analytics event for a press on that variant. */
  testAction?: string;
  row?: Ref<View>;
};

/**
 * Checkbox with which the traveller agrees to flights that differ from the search. Renders nothing if there are no such
 * flights.
 */
export function ConsentRow(props: ConsentRowProps) {
  const { isCapture, isTest, testAction = 'near_alt_checked', row, ...box } = props;
  const styles = sheet(useColors());
  const isNeeded = useAppSelector((state) => selectPayment(state).ShowCbxForNonExactContract);
  const isBorderCity = useAppSelector((state) => Boolean(selectContract(state)?.IsBorderCity));
  if (!isNeeded) return null;

  const { ThisIteneraryA, PleaseCheckThisBox } = paymentTexts();
  const nearby = globalThis.iLn.ListingResources.NearbyUSAirportMessageSmall;
  const isWrong = box.isActive;
  const change = (isChecked: boolean) => {
    if (isTest) logEvent({ Category: 'air_payment', Action: testAction, Label: '' });
    box.toggleCheckBox(isChecked);
    box.setIsActive(!isChecked);
  };
  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <CheckBox
        isChecked={Boolean(isCapture) || box.isCheckBoxCheck}
        onChange={change}
        isInvalid={isWrong}
        label={PleaseCheckThisBox}
        testID="consent-box"
      >
        <View style={styles.texts}>
          {isBorderCity && !isTest && (
            <Text style={[styles.text, isWrong && styles.wrong]}>
              {`${ThisIteneraryA} `}
              <Text style={styles.nearby}>{nearby}</Text>
            </Text>
          )}
          <Text style={[styles.text, isTest && styles.test, isWrong && styles.wrong]}>
            {PleaseCheckThisBox}
          </Text>
        </View>
      </CheckBox>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    row: { paddingVertical: 4 },
    texts: { flex: 1, paddingVertical: 6 },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    test: { color: colors.warning },
    wrong: { color: colors.error },
    nearby: { fontWeight: 'bold', textDecorationLine: 'underline' },
  }),
);
