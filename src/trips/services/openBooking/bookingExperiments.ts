import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { FlowType, TripType } from '../../domain/vocabulary/bookingKinds';
import { isMainApp } from '../../shell/app/isMainApp';
import {
  ExperimentCodes,
  ExperimentMode,
  setPaymentModuleImprovementExperiment,
  setTripOptionEnhancementExperiment,
  setTripOptionEnhancementExperimentLoader,
  setWhatCanWeHelpSectionExperiment,
  setWhatCanWeHelpSectionExperimentLoader,
} from '../../shell/global/experiments';
import { askTripsExperiment } from '../frame/askTripsExperiment';
import type { BookingFacts } from './bookingFacts';

const flights: readonly unknown[] = [FlowType.AIR, FlowType.BREVASSA, FlowType.DYNAMIC_PACKAGE];

/** Runs the experiments that decide how the booking's screens look. */
export function askForExperiments({
  tripType,
  flowType,
  isAllowed,
  isConfirmedUpcoming,
}: BookingFacts): void {
  const global = tripsState().GlobalReducer;
  const isUpcomingFlight = tripType === TripType.UPCOMING && flights.includes(flowType);

  if (isConfirmedUpcoming && globalThis.ombrixManger?.getExperimentValue)
    askTripsExperiment({
      code: ExperimentCodes.WHAT_CAN_WE_HELP_SECTION,
      loader: setWhatCanWeHelpSectionExperimentLoader,
      value: setWhatCanWeHelpSectionExperiment,
    });
  else {
    const settings = globalThis.torvikSetting?.ServiceModeConfigurationSettings;
    const isOn = settings?.EnableWhatCanWeHelpSectionEnhancement;
    dispatchTrips(
      setWhatCanWeHelpSectionExperiment(isOn ? ExperimentMode.VARIATION : ExperimentMode.CONTROL),
    );
  }

  if (isUpcomingFlight && isMainApp() && !global?.userAssignedToTripOptionEnhancementExperiment)
    askTripsExperiment({
      code: ExperimentCodes.TRIP_OPTIONS_ENHANCEMENT,
      fallback: null,
      loader: setTripOptionEnhancementExperimentLoader,
      value: (variation) => setTripOptionEnhancementExperiment(variation === ExperimentMode.VARIATION),
    });

  if (isUpcomingFlight && isAllowed && !global?.paymentModuleImprovementExperiment)
    askTripsExperiment({
      code: ExperimentCodes.PAYMENT_MODULE_IMPROVEMENTS,
      value: setPaymentModuleImprovementExperiment,
    });
}
