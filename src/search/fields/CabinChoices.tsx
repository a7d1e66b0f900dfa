import { Text } from 'react-native';
import { CABINS } from '../../common/tables/cabins';
import { Choices } from '../../common/ui/Choices';
import { useFormSkin } from '../skins/widgetSkin';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

const texts = () => globalThis.iLn?.WidgetResources;

export function cabinText(serviceClass: number | string): string {
  const cabin = CABINS.find(({ code }) => String(code) === String(serviceClass)) ?? CABINS[0]!;
  return texts()?.[cabin.textKey] ?? '';
}

type CabinChoicesProps = { serviceClass: number | string; onChange(serviceClass: number): void };

export function CabinChoices({ serviceClass, onChange }: CabinChoicesProps) {
  const skin = useFormSkin();
  return (
    <Choices
      label={texts()?.Cabin ?? ''}
      choices={CABINS.map(({ code, textKey }) => ({ value: code, label: texts()?.[textKey] ?? '' }))}
      value={Number(serviceClass)}
      onChange={onChange}
      style={searchWidgetStyles.paxClassContainer}
      choiceStyle={(isActive) => [
        searchWidgetStyles.PaxClassBtnStyle,
        skin.PaxClassBtnStyle,
        isActive && [searchWidgetStyles.PaxClassBtnStyleActive, skin.PaxClassBtnStyleActive],
      ]}
      draw={({ label }, isActive) => (
        <Text
          style={[
            searchWidgetStyles.PaxClassLabelStyle,
            isActive ? searchWidgetStyles.PaxClassLabelStyleActive : skin.PaxClassLabelStyle,
          ]}
        >
          {label}
        </Text>
      )}
    />
  );
}
