import { sharePdf } from '../../../platform/sharePdf';
import { createPDF } from './createPDF';

jest.mock('../../../platform/sharePdf');

test('a double tap opens only one share sheet, and the next tap opens another', async () => {
  const sheets: ((address: string) => void)[] = [];
  jest.mocked(sharePdf).mockImplementation(() => new Promise((close) => sheets.push(close)));
  const taps = [createPDF('QQ==', 'a/8.pdf'), createPDF('QQ==', 'a/8.pdf')];
  sheets[0]?.('8.pdf');
  expect(await Promise.all(taps)).toEqual(['8.pdf', '8.pdf']);
  void createPDF('QQ==', '9.pdf');
  expect(jest.mocked(sharePdf).mock.calls.map(([, name]) => name)).toEqual(['8', '9']);
});
