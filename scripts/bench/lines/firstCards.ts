import { showFares } from '../fareList';
import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'First cards of 300 fares',
  run: () => showFares('cards').then(({ time }) => time),
};
export default line;
