/*
 * Provides the guest and driver tabs, which share one list and differ only in label and numbering.
 * No `services` are passed to the cards, so neither tab offers airline requests.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { getAllPassengerDetails } from '../../../domain/travellers/passengerLists';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { TabProps } from '../detailsRecords';
import { PersonCard } from './PersonCard';

/**
 * `legend` is the name of a resource text, not the text shown, so it must stay untranslated.
 */
type PeopleProps = TabProps & { legend: 'Guest' | 'Driver'; isNumbered?: boolean };

/** Lists the people of a booking, each labelled with `legend` and numbered if there can be several. */
function People({ guid, confirmationTrip, testID, legend, isNumbered }: PeopleProps) {
  const label = globalThis.iLn.SelfServeResources[legend];
  // The key falls back from passenger order to room to list position, and `??` keeps an order of
  // 0. The visible number is the position plus one, so the first person is "Guest 1".
  return (
    <ModalScrollViewWrapper testID={testID}>
      {getAllPassengerDetails(confirmationTrip, guid).map((person, index) => (
        <PersonCard
          key={person.paxOrder ?? person.roomID ?? index}
          person={person}
          legend={isNumbered ? `${label} ${index + 1}` : label}
        />
      ))}
      <View style={styles.end} />
    </ModalScrollViewWrapper>
  );
}

export const GuestDetailsTabView = (props: TabProps) => <People {...props} legend="Guest" isNumbered />;
export const DriverDetailsTabView = (props: TabProps) => <People {...props} legend="Driver" />;

const styles = StyleSheet.create({ end: { height: normalizeHeight(40) } });
