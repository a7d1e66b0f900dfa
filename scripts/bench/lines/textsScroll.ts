import { longestWait } from '../fareList';
import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'The same in the plain list',
  run: () => longestWait('texts'),
};
export default line;
