import type { ReactElement } from 'react';
import { ConfirmIcon, FailureIcon } from '../../domain/icons/feedbackIcons';
import type { OptionalServiceType } from './serviceCodes';

/** How long a success message is shown, in ms. */
export const SPECIAL_REQUEST_SNACKBAR_DISPLAY_DURATION = 5000;

export type ServiceFeedback = {
  text: string;
  icon: ReactElement;
  failure: boolean;
  snackbarDisplayDuration?: number;
};

type Texts = { success?: string; failure?: string };

/** Returns the notice for an update. `message` comes from `answerMessage` and is empty after a success. */
const feedback = (
  response: unknown,
  message: string | null | undefined,
  { success, failure }: Texts,
): ServiceFeedback =>
  response && !message
    ? {
        text: success ?? '',
        icon: <ConfirmIcon height={28} width={28} />,
        failure: false,
        snackbarDisplayDuration: SPECIAL_REQUEST_SNACKBAR_DISPLAY_DURATION,
      }
    : { text: failure ?? '', icon: <FailureIcon height={28} width={28} />, failure: true };

export function getSpecialRequestsFeedback(response?: unknown, message?: string | null): ServiceFeedback {
  const { SpecialRequestSuccessFeedback: success, SpecialRequestFailedFeedback: failure } =
    globalThis.iLn.SelfServeResources;
  return feedback(response, message, { success, failure });
}

export function getSpecialRequestsFeedbackV2(
  response?: unknown,
  message?: string | null,
  serviceType?: OptionalServiceType,
): ServiceFeedback {
  const texts = globalThis.iLn.SelfServeResources;
  const byType: Readonly<Record<OptionalServiceType, Texts>> = {
    MEAL_PREFERENCE: { success: texts.MealSelectionSuccess, failure: texts.MealSelectionFailure },
    SPECIAL_REQUEST: { success: texts.SpecialRequestSuccess, failure: texts.SpecialRequestFailure },
    FREQUENT_FLYER: { success: texts.FrequentFlyerSuccess, failure: texts.FrequentFlyerFailure },
  };
  return feedback(response, message, (serviceType && byType[serviceType]) ?? {});
}
