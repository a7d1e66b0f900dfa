import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { askExperiment } from '../../../common/askExperiment';
import { logFailure } from '../../../common/safeLog';
import { themed, useColors } from '../../../common/ui/colors';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import { measureAndScroll } from '../../../common/ui/scrolling';
import { airHistory } from '../../config/airHistory';
import { useAppDispatch } from '../../store/hooks';
import { editedPassengerIndex } from '../checkoutRoutes';
import type { StepPageProps } from '../frame/stepPage';
import { manageSteps, setPrevStep } from '../steps';
import { FormerExtras } from './FormerExtras';
import type { Passengers, PassengerValues } from './formValues';
import { AddEditPaxModalSection } from './PartyChangeSheet';
import { PaxFormV2 } from './PaxForm';
import { checkEmailExist, fareAlertDeal, savePaxInfo } from './passengerRequests';
import { Sherpa } from './requirements/TravelRequirements';
import { SignInBanner } from './SignInBanner';
import { TravelAdvisory } from './TravelAdvisory';

const ROOM_ABOVE = 50;

/** Logs failures that must not keep the traveller from continuing. */
const logIfFails = (work: Promise<unknown>, name: string) =>
  void work.catch((error) => logFailure(`${name} failed`, error));

/** The payment page reopens this page to edit a single traveller. */
export function PaxV2({ submitCount, isEditPax, isCapture = false, screenRef }: StepPageProps) {
  const dispatch = useAppDispatch();
  const styles = sheet(useColors());
  const scroll = useRef<ScrollView>(null);
  const [editedIndex] = useState(editedPassengerIndex);
  const scrollTo = useCallback((view: View) => measureAndScroll({ current: view }, scroll, -ROOM_ABOVE), []);

  useEffect(() => {
    if (isEditPax) void dispatch(setPrevStep('editpax'));
  }, [isEditPax, dispatch]);

  const [mayChangeParty, setMayChangeParty] = useState(false);
  useEffect(() => {
    void askExperiment('payment_update_travelers_mweb', 'control').then((variation) =>
      setMayChangeParty(variation === 'v2'),
    );
  }, []);

  const saveAndContinue = ({ travelers, cubaDestinationDetail }: Passengers, values: PassengerValues) => {
    const { Email = '', IsDealAlert } = travelers[0] ?? {};
    logIfFails(dispatch(checkEmailExist(Email)), 'The lookup of the email address');
    if (IsDealAlert) logIfFails(dispatch(fareAlertDeal(Email, true, false, values)), 'The sign-up for deals');
    // The store already holds the travellers, so the next step need not wait for the service.
    logIfFails(dispatch(savePaxInfo(travelers, cubaDestinationDetail)), 'Saving the travellers');
    if (isEditPax) airHistory.push({ pathname: '/air/book', search: airHistory.location.search });
    else dispatch(manageSteps('pax'));
  };

  return (
    <ScrollView
      ref={scroll}
      style={styles.page}
      scrollEnabled={!isCapture}
      keyboardShouldPersistTaps="always"
      automaticallyAdjustKeyboardInsets
      overScrollMode="never"
    >
      <View ref={screenRef} collapsable={false} style={styles.content}>
        <FormerExtras />
        {!isEditPax && <SignInBanner />}
        {mayChangeParty && <AddEditPaxModalSection />}
        <Text role="heading" style={styles.title}>
          {globalThis.iLn.TravelerResources.TravelerDetails}
        </Text>
        <NoticeBox kind="info">{globalThis.iLn.TravelerResources.MatchPassportNameMsg}</NoticeBox>
        <TravelAdvisory />
        <PaxFormV2
          submitCount={submitCount}
          editedIndex={editedIndex}
          isEditPax={isEditPax}
          isCapture={isCapture}
          onSubmit={saveAndContinue}
          scrollTo={scrollTo}
        />
        {!isEditPax && <Sherpa />}
      </View>
    </ScrollView>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    content: { padding: 12, gap: 12 },
    title: { fontSize: 20, fontWeight: 'bold', color: colors.text },
  }),
);
