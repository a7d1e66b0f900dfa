import { StyleSheet, Text, View } from 'react-native';
import { inPhrase } from '../../../../common/text/language';
import { cabinName } from '../header/listedSearch';
import { MessageBar } from './MessageBar';

const ALTERNATES: Record<number, 'alternateBusiness' | 'alternateFirst'> = {
  2: 'alternateFirst',
  3: 'alternateBusiness',
};

/** Informs the traveller that the results are for another cabin than the one searched for. */
export function AlternateSearchMessage({ className }: { className: number }) {
  const texts = globalThis.iLn.ListingResources;
  const searched = inPhrase(cabinName(className));
  return (
    <View style={styles.place}>
      <MessageBar>
        <Text>
          {`${texts.ChecoutalternateSearch} `}
          <Text style={styles.bold}>{texts[ALTERNATES[className] ?? 'alternateEconomy']}</Text>
          {` ${texts.alternateFlightsbelow} ${texts.alternatemsgNoFlight} ${searched} ${texts.alternateMsgFlightavailable}`}
        </Text>
      </MessageBar>
    </View>
  );
}

export default AlternateSearchMessage;

const styles = StyleSheet.create({ place: { padding: 10, paddingBottom: 0 }, bold: { fontWeight: 'bold' } });
