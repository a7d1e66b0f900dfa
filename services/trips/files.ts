/*
 * Builds PNG and PDF files in memory. The PNG path draws pixels from a seeded random source,
 * compresses them and wraps each part of the file in a block with a checksum, whose lookup table
 * is computed once at load. The PDF path appends everything to one string and notes where each
 * object starts, so text must only ever be added at the end.
 */
import { deflateSync } from 'node:zlib';
import { seeded } from '../seeded';

// Creates the files that these services offer for download.

const crcTable = Array.from({ length: 256 }, (_, value) => {
  let crc = value;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc >>> 0;
});

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), data]);
  let crc = 0xffffffff;
  // Masking with 255 gives an index from 0 to 255 even when an earlier XOR has made `crc`
  // negative.
  for (const byte of body) crc = crcTable[(crc ^ byte) & 255]! ^ (crc >>> 8);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  // The length counts the data alone, while the checksum also covers the name.
  length.writeUInt32BE(data.length);
  // XOR gives a signed number, and writeUInt32BE throws on negative ones, hence `>>> 0`.
  check.writeUInt32BE((crc ^ 0xffffffff) >>> 0);
  return Buffer.concat([length, body, check]);
}

/** Creates a PNG that looks like a barcode and is always the same for the same text. It cannot be scanned. */
export function codePicture(text: string): Buffer {
  const [squares, size] = [25, 8];
  const random = seeded(text);
  const dark = Array.from({ length: squares }, () =>
    Array.from({ length: squares }, () => random.chance(0.5)),
  );
  // One square of border on each side: (25 + 2) * 8 = 216 pixels.
  const side = (squares + 2) * size;
  const rows = Array.from({ length: side }, (_, y) => {
    const row = Buffer.alloc(side + 1, 255);
    // Each PNG row starts with a filter byte, 0 for none, so pixel x is stored at x + 1.
    row[0] = 0;
    for (let x = 0; x < side; x++) {
      // Pixels 0 to 7 give index -1 and pixels 208 to 215 give 25. Both are outside `dark`, so the
      // border stays white.
      if (dark[Math.floor(y / size) - 1]?.[Math.floor(x / size) - 1]) row[x + 1] = 0;
    }
    return row;
  });
  const header = Buffer.alloc(13);
  header.writeUInt32BE(side, 0);
  header.writeUInt32BE(side, 4);
  // Bit depth of 8, greyscale.
  header[8] = 8;
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** Creates a PDF with a single page of text lines. */
export function pdf(lines: string[]): Buffer {
  // Backslashes and parentheses would otherwise end or change a PDF string: "a(b)" becomes
  // "a\(b\)".
  const pdfLines = lines
    .map((line) => `(${line.replace(/–/g, '-').replace(/[\\()]/g, '\\$&')}) Tj T*`)
    .join('\n');
  const content = `BT /F1 14 Tf 20 TL 50 780 Td\n${pdfLines}\nET`;
  // The position in this array is the object number, so "4 0 R" means the fourth entry. Reordering
  // entries breaks these references.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let text = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Latin-1 writes one byte per character, so the string length is also the byte offset. The
    // stream's /Length relies on the same fact.
    const place = text.length;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const start = text.length;
  const count = objects.length + 1;
  text += `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}`;
  text += `trailer << /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF`;
  return Buffer.from(text, 'latin1');
}
