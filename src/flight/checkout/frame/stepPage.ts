import type { ComponentType, Ref } from 'react';
import type { View } from 'react-native';
import type { RouteProps } from '../../config/airRoutes';

/** The steps that stand in the checkout's frame. No page of the app has the step "hotels". */
export type FrameStep = 'review' | 'pax' | 'book' | 'ccdpayment' | 'applePayDetails' | 'hotels';

/** What comes from outside: the router's properties, or those of the component that photographs the page. */
export type OuterProps = Partial<RouteProps> & {
  isCapture?: boolean;
  screenRef?: Ref<View>;
  hideTop?: boolean;
  hideBottom?: boolean;
};

/** What the frame tells the page that it carries. */
export type StepPageProps = OuterProps & {
  /** Whenever it changes, the passenger page checks and sends its form. */
  submitCount: number;
  submit: (count: number) => void;
  /** Presses of the book button since the page was opened. */
  bookClicked: number;
  /** The box by which a traveller agrees to a fare that is not quite the one searched for. */
  isCheckBoxCheck: boolean;
  toggleCheckBox: (isChecked: boolean) => void;
  /** The box was needed and is empty. */
  isActive: boolean;
  setIsActive: (isActive: boolean) => void;
  /** Travellers are changed from the payment page. */
  isEditPax: boolean;
};

export type StepPage = ComponentType<StepPageProps>;
