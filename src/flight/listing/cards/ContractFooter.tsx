import { Text, View } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { PressArea } from '../../../common/ui/PressArea';
import type { Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { contractFacts, shouldRenderUpsellListing } from './contractRules';
import { listingStyles } from './listingStyles';
import { isOpaque, ONLY_TIME_WINDOWS } from './opaqueFares';
import { PointsNotice } from './PointsNotice';
import { SuperSaverNotice } from './SuperSaverNotice';
import { UpsellOffer } from './UpsellOffer';

type FooterProps = {
  contract: Contract;
  page: ContractProps;
  isOpen: boolean;
  onToggle: () => void;
  onChoose: () => void;
};

function detailsText(contract: Contract, isOpen: boolean): string {
  const texts = globalThis.iLn.ListingResources;
  const { hasBaggage } = contractFacts(contract);
  if (contract.IsTrainService) {
    if (isOpen) return hasBaggage ? texts.Close : texts.CloseDetails;
    return hasBaggage ? texts.BaggageDetails : texts.Details;
  }
  if (isOpen) return hasBaggage ? texts.CloseFlightBaggageDetails : texts.CloseFlightDetails;
  return hasBaggage ? texts.FlightBaggageDetails : texts.FlightDetails;
}

const shouldRenderSuperSaver = (contract: Contract, { isPayment, defaultOpaqueType }: ContractProps) =>
  isPayment ? contract.OpaqueType === ONLY_TIME_WINDOWS : isOpaque(contract, defaultOpaqueType);

export function ContractFooter({ contract, page, isOpen, onToggle, onChoose }: FooterProps) {
  const colors = useColors();
  const { isPayment } = page;
  if (shouldRenderUpsellListing(contract, page)) {
    return (
      <View style={listingStyles.contractFooter}>
        <UpsellOffer contract={contract} page={page} onChoose={onChoose} />
        <PointsNotice contract={contract} page={page} isInline />
      </View>
    );
  }
  if (shouldRenderSuperSaver(contract, page)) {
    return (
      <View style={listingStyles.contractFooter}>
        <SuperSaverNotice contract={contract} page={page} />
        <PointsNotice contract={contract} page={page} isInline />
      </View>
    );
  }
  if (isPayment && !page.disableTripDetail) {
    return (
      <PressArea onPress={onToggle} aria-expanded={isOpen} style={listingStyles.flightDetailsLink}>
        <Text style={{ fontSize: 12, color: colors.link }}>{detailsText(contract, isOpen)}</Text>
      </PressArea>
    );
  }
  return <PointsNotice contract={contract} page={page} />;
}
