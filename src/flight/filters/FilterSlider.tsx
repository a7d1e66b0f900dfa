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
  /** Briefly true when nothing is filtered any more, to highlight the whole track. */
  reset: boolean;
  /** What each thumb sets. `formatSpokenValue` returns a value as it is read aloud. */
  labels: readonly string[];
  formatSpokenValue: (value: number) => string;
  testID: string;
};

const doNothing = () => {};

/** The caller holds the values, and filters when a thumb is released. */
export function HOCSlider(props: FilterSliderProps) {
  const { minimumValue: min, maximumValue: max, value, reset, formatSpokenValue } = props;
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
    const fullRange = { min: 0, max: 100, values: [0, 100], formatSpokenValue: () => formatSpokenValue(min) };
    return <Slider {...look} {...fullRange} onChange={doNothing} onComplete={doNothing} />;
  }
  return (
    <Slider
      {...look}
      min={min}
      max={max}
      values={value}
      formatSpokenValue={formatSpokenValue}
      onChange={props.onValueChange}
      onComplete={props.onSlidingComplete}
    />
  );
}

const styles = StyleSheet.create({ slider: { width: '90%', alignSelf: 'center', marginVertical: 8 } });
