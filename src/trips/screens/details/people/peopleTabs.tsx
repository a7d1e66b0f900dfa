import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/normalize';
import { getAllPassengerDetails } from '../../../domain/travellers/passengerLists';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import type { TabProps } from '../detailsRecords';
import { PersonCard } from './PersonCard';

type Legend = 'Guest' | 'Driver';

/** The people of a booking under one word, numbered where there may be several. */
const peopleTab = (legend: Legend, isNumbered: boolean) =>
  function PeopleTabView({ guid, confirmationTrip, testID }: TabProps) {
    const word = globalThis.iLn.SelfServeResources[legend];
    return (
      <ModalScrollViewWrapper testID={testID}>
        {getAllPassengerDetails(confirmationTrip, guid).map((person, index) => (
          <PersonCard
            key={person.paxOrder ?? person.roomID ?? index}
            person={person}
            legend={isNumbered ? `${word} ${index + 1}` : word}
          />
        ))}
        <View style={styles.end} />
      </ModalScrollViewWrapper>
    );
  };

export const GuestDetailsTabView = peopleTab('Guest', true);
export const DriverDetailsTabView = peopleTab('Driver', false);

const styles = StyleSheet.create({ end: { height: normalizeHeight(40) } });
