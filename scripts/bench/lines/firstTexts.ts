import { showFares } from '../fareList';
import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'The same texts in a plain list',
  run: () => showFares('texts').then(({ time }) => time),
};
export default line;
