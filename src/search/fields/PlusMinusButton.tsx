import { StyleSheet } from 'react-native';
import { CounterList, type CounterLook, type CounterOption } from '../../common/ui/CounterList';
import { type FormSkin, useFormSkin } from '../skins/widgetSkin';
import { widgetFormStyles } from '../styles/widgetFormStyles';

export type { CounterOption };

type PlusMinusButtonProps<Name extends string> = {
  options: readonly CounterOption<Name>[];
  changeHandler(name: Name, count: number): void;
  /** Returns whether one more may be added now. If not, a press does nothing, but the button looks the same. */
  mayAdd?(option: CounterOption<Name>): boolean;
};

const lookOf = (skin: FormSkin): CounterLook => ({
  row: widgetFormStyles.paxContainer,
  caption: [widgetFormStyles.plusMinusLabelStyle, skin.plusMiinusTxtStyle],
  box: [widgetFormStyles.plusMinusBtnBox, skin.plusMinusBtnBox],
  boxDisabled: [widgetFormStyles.plusMinusBtnBoxDisabled, skin.plusMinusBtnBoxDisabled],
  sign: [widgetFormStyles.plusMinusBtnText, skin.plusMinusBtnText],
  signDisabled: widgetFormStyles.plusMinusBtnTextDisabled,
  count: [widgetFormStyles.travelerCountText, skin.plusMiinusTxtStyle],
  info: [widgetFormStyles.infoText, skin.tooltip, skin.plusMiinusTxtStyle, styles.info],
});

/** Counter list in the style of the search widgets, for travellers and hotel guests. */
export function PlusMinusButtonApp<Name extends string>(props: PlusMinusButtonProps<Name>) {
  const { options, changeHandler, mayAdd } = props;
  const skin = useFormSkin();
  const texts = globalThis.iLn?.WidgetResources;
  const change = (name: Name, count: number) => {
    const option = options.find((each) => each.name === name)!;
    if (count > option.value && mayAdd && !mayAdd(option)) return;
    changeHandler(name, count);
  };
  return (
    <CounterList
      options={options}
      onChange={change}
      look={lookOf(skin)}
      buttonLabels={{ fewer: texts?.Fewer ?? '', more: texts?.More ?? '' }}
    />
  );
}

const styles = StyleSheet.create({ info: { overflow: 'hidden' } });
