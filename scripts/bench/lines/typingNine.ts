import type { BenchLine } from '../line';
import { typeName } from '../travellerForm';

const line: BenchLine = {
  name: 'From a letter to its drawing, 9 travelers on the page',
  run: () => typeName(9),
};
export default line;
