import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../common/ui/CheckBox';
import { SelectList } from '../../../common/ui/SelectList';
import { Button } from '../../../kit/controls/Button';
import { debugOptions } from '../../domain/state/debugOptions';
import { type DebugChoice, debugChoices, forceState } from './debugChoices';

function Choice({ option, placeholder, values, testID }: DebugChoice) {
  const [, rerender] = useReducer((changes: number) => changes + 1, 0);
  const names = Object.keys(values);
  const forced = debugOptions()[option];
  const chosen = forced === undefined ? undefined : names.find((name) => values[name] === forced);
  const items = names.map((name) => ({ label: name, value: name }));
  return (
    <View style={styles.choice} testID={testID}>
      <SelectList
        label={placeholder}
        items={chosen ? items : [{ label: placeholder, value: '' }, ...items]}
        value={chosen ?? ''}
        onChange={(name) => {
          forceState(option, values[name]);
          rerender();
        }}
        textStyle={styles.text}
      />
    </View>
  );
}

/** Makes every departure count as within the next 3 days. Hiding and showing the options clears the tick. */
function SoonCheckBox() {
  const [isSoon, setSoon] = useState(false);
  useEffect(() => forceState('isWithinNext3Days', isSoon), [isSoon]);
  return <CheckBox label="Is within next 3 days" isChecked={isSoon} onChange={setSoon} />;
}

/**
 * Lets testers force states that the services rarely return. Values selected in the lists last until the app closes.
 */
export function DebugMenu() {
  const [isShown, setShown] = useState(false);
  return (
    <View style={styles.menu} testID="debug-menu-root">
      <Button type="OUTLINE" onPress={() => setShown(!isShown)} testID="debug-menu-button">
        {`${isShown ? 'Hide' : 'Show'} Self Serve Debug Options`}
      </Button>
      {isShown && (
        <>
          {debugChoices().map((choice) => (
            <Choice key={choice.option} {...choice} />
          ))}
          <SoonCheckBox />
          <Button onPress={() => globalThis.resetUpcomingBestBooking?.()}>Refresh upcoming trip card</Button>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { gap: 8, paddingVertical: 12 },
  choice: { borderWidth: 1, borderColor: '#A6B2CC', borderRadius: 8 },
  text: { fontSize: 13, color: '#757575' },
});
