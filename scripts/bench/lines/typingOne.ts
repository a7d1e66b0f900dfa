import type { BenchLine } from '../line';
import { typeName } from '../travellerForm';

const line: BenchLine = {
  name: 'From a letter to its drawing, 1 traveler on the page',
  run: () => typeName(1),
};
export default line;
