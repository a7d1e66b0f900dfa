import { fillPage } from './scriptPage';

test("a value filled into a page's script cannot end the script or add markup", () => {
  const name = 'O\'Brien "</script><b>$& $1 #OTHER#';
  const page = fillPage('<script>var NAME = #NAME#, OTHER = #OTHER#;</script>', { NAME: name });
  expect(page.match(/<[^>]*>/g)).toEqual(['<script>', '</script>']);
  const script = page.replace(/<\/?script>/g, '');
  expect(new Function(`${script} return [NAME, OTHER];`)()).toEqual([name, null]);
});
