import type { ComponentType, Ref } from 'react';
import type { View } from 'react-native';
import type { RouteProps } from '../../config/airRoutes';

/** No page of the app uses "hotels". */
export type FrameStep = 'review' | 'pax' | 'book' | 'ccdpayment' | 'applePayDetails' | 'hotels';

/** Props from outside the frame: from the router, or from the component that takes screenshots of the page. */
export type OuterProps = Partial<RouteProps> & {
  isCapture?: boolean;
  screenRef?: Ref<View>;
  hideTop?: boolean;
  hideBottom?: boolean;
};

export type StepPageProps = OuterProps & {
  /** Each change makes the passenger page validate and submit its form. */
  submitCount: number;
  submit: (count: number) => void;
  /** Number of presses on the book button since the page was opened. */
  bookClicked: number;
  /** Whether the traveller ticked the box to accept a fare that differs from the search. */
  isCheckBoxCheck: boolean;
  toggleCheckBox: (isChecked: boolean) => void;
  /** True after a press on the book button without the required consent box ticked. */
  isActive: boolean;
  setIsActive: (isActive: boolean) => void;
  /** True on `/air/editpax`, where details of travellers that were entered earlier can be corrected. */
  isEditPax: boolean;
};

export type StepPage = ComponentType<StepPageProps>;
