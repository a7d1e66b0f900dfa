import { StyleSheet } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { Slider } from '../../common/ui/Slider';

type FilterSliderProps = {
  minimumValue: number;
  maximumValue: number;
  /** Two values for a range, or one for an upper limit. */
  value: readonly number[];
  onValueChange: (values: number[]) => void;
  onSlidingComplete: (values: number[]) => void;
  /** True when nothing is filtered any more: the whole track is highlighted. */
  reset: boolean;
  /** What each thumb sets. `speak` returns a value as it is read aloud. */
  labels: readonly string[];
  speak: (value: number) => string;
  testID: string;
};

const doNothing = () => {};

/** The caller holds the values, and filters when a thumb is released. */
export function HOCSlider(props: FilterSliderProps) {
  const { minimumValue: min, maximumValue: max, value, reset, speak } = props;
  const { link } = useColors();
  const look = {
    labels: props.labels,
    color: link,
    restColor: reset ? link : '#7f7f7f',
    style: styles.slider,
    testID: props.testID,
  };
  // All flights have the same value, so the slider shows a full range that cannot be changed.
  if (min === max && value.length > 1) {
    const rest = { min: 0, max: 100, values: [0, 100], speak: () => speak(min) };
    return <Slider {...look} {...rest} onChange={doNothing} onComplete={doNothing} />;
  }
  return (
    <Slider
      {...look}
      min={min}
      max={max}
      values={value}
      speak={speak}
      onChange={props.onValueChange}
      onComplete={props.onSlidingComplete}
    />
  );
}

const styles = StyleSheet.create({ slider: { width: '90%', alignSelf: 'center', marginVertical: 8 } });
