import { StyleSheet } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { Slider } from '../../common/ui/Slider';

type FilterSliderProps = {
  minimumValue: number;
  maximumValue: number;
  /** Two thumbs for a range; a single one is an upper limit. */
  value: readonly number[];
  onValueChange: (values: number[]) => void;
  onSlidingComplete: (values: number[]) => void;
  /** Nothing is filtered any more: the whole track lights up. */
  reset: boolean;
  /** What each thumb sets, and a value as it is read aloud. */
  labels: readonly string[];
  speak: (value: number) => string;
  testID: string;
};

const NOWHERE = () => {};

/** The slider of the filters. Its caller holds the values and filters when a thumb is let go. */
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
  // All flights have the same value: there is a range to be seen, and nothing to choose.
  if (min === max && value.length > 1) {
    const rest = { min: 0, max: 100, values: [0, 100], speak: () => speak(min) };
    return <Slider {...look} {...rest} onChange={NOWHERE} onComplete={NOWHERE} />;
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
