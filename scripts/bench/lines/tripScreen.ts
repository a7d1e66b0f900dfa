import type { BenchLine } from '../line';
import { tripPageTime } from '../tripPage';

const line: BenchLine = {
  name: 'From a press on a trip to its first screen',
  run: () => tripPageTime('screen'),
};
export default line;
