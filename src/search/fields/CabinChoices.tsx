import { Text } from 'react-native';
import { CABINS } from '../../common/tables/cabins';
import { Choices } from '../../common/ui/Choices';
import { skinStyles } from '../skins/widgetSkin';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

const texts = () => globalThis.iLn?.WidgetResources;

/** A cabin in the user's language; an unknown one counts as the first. */
export function cabinText(serviceClass: number | string): string {
  const cabin = CABINS.find(({ code }) => String(code) === String(serviceClass)) ?? CABINS[0]!;
  return texts()?.[cabin.textKey] ?? '';
}

type CabinChoicesProps = { serviceClass: number | string; onChange(serviceClass: number): void };

export const CabinChoices = ({ serviceClass, onChange }: CabinChoicesProps) => (
  <Choices
    label={texts()?.Cabin ?? ''}
    choices={CABINS.map(({ code, textKey }) => ({ value: code, label: texts()?.[textKey] ?? '' }))}
    value={Number(serviceClass)}
    onChange={onChange}
    style={searchWidgetStyles.paxClassContainer}
    choiceStyle={(isActive) => [
      searchWidgetStyles.PaxClassBtnStyle,
      skinStyles.PaxClassBtnStyle,
      isActive && [searchWidgetStyles.PaxClassBtnStyleActive, skinStyles.PaxClassBtnStyleActive],
    ]}
    draw={({ label }, isActive) => (
      <Text
        style={[
          searchWidgetStyles.PaxClassLabelStyle,
          isActive ? searchWidgetStyles.PaxClassLabelStyleActive : skinStyles.PaxClassLabelStyle,
        ]}
      >
        {label}
      </Text>
    )}
  />
);
