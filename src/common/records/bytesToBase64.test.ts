import { bytesToBase64 } from './bytesToBase64';

test('a large file is encoded correctly as Base64', () => {
  const bytes = Uint8Array.from({ length: 200_001 }, (_, place) => place % 251);
  expect(bytesToBase64(bytes) === Buffer.from(bytes).toString('base64')).toBe(true);
});
