import type { BenchLine } from '../line';
import { tripPageTime } from '../tripPage';

const line: BenchLine = {
  name: 'The same texts of a trip on a plain page',
  run: () => tripPageTime('texts'),
};
export default line;
