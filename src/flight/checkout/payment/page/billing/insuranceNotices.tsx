import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../../../../common/tables/portals';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { useAppSelector } from '../../../../store/hooks';
import { selectOptionalServices } from '../../../../store/payment/paymentSelectors';
import {
  getOptionalService,
  isDisabledAfterPurchased,
  isOptionalServiceSelected,
} from '../../../extras/optionalServices';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';

export function BoughtProtection() {
  const services = useAppSelector(selectOptionalServices);
  if (!isDisabledAfterPurchased(getOptionalService(services, 'Insurance'))) return null;
  return <NoticeBox kind="info">{paymentTexts().TpNotApplicable}</NoticeBox>;
}

const EXCLUDED_STATES = ['HI', 'NY'];

/** Notice for a traveller who has chosen protection, in a state where the second brand does not sell it. */
export function ExcludedProtection({ state }: { state: string }) {
  const services = useAppSelector(selectOptionalServices);
  const isChosen = isOptionalServiceSelected(services, 'Insurance');
  const [wasChosen, setWasChosen] = useState(isChosen);
  useEffect(() => {
    if (isChosen) setWasChosen(true);
  }, [isChosen]);
  const styles = paymentOptionStyles(useColors());
  const isSecondBrand = Number(globalThis.appSettings.portalId) === SECOND_BRAND_PORTAL;
  if (!isSecondBrand || !wasChosen || !EXCLUDED_STATES.includes(state)) return null;
  return <Text style={styles.errorLineLarge}>{paymentTexts().TPExcludedForNYHI}</Text>;
}
