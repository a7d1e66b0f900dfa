/** Width of the PDF's sheet in points, and width of the page in pixels. The page is drawn at twice its size. */
const SHEET_WIDTH = 595;
const PAGE_WIDTH = 700;
const SCALE = 2;

/** Resolves to the height of the page at `PAGE_WIDTH`. The page's scripts do not run. */
function heightOf(html: string): Promise<number> {
  const frame = document.createElement('iframe');
  frame.sandbox.add('allow-same-origin');
  frame.style.cssText = `position:fixed;left:-9999px;width:${PAGE_WIDTH}px;height:10px;border:0`;
  return new Promise((resolve) => {
    frame.onload = () => {
      resolve(frame.contentDocument?.documentElement.scrollHeight ?? 0);
      frame.remove();
    };
    frame.srcdoc = html;
    document.body.append(frame);
  });
}

/** Draws the page as a JPEG, without anything that would be loaded from other addresses. */
async function drawPage(html: string) {
  const page = new DOMParser().parseFromString(html, 'text/html');
  for (const outside of page.querySelectorAll('script, img, link, iframe')) outside.remove();
  const height = await heightOf(page.documentElement.outerHTML);
  const size = `width="${PAGE_WIDTH}" height="${height}"`;
  const body = new XMLSerializer().serializeToString(page.body);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}><foreignObject ${size}>${body}</foreignObject></svg>`;

  const drawing = new Image(PAGE_WIDTH, height);
  drawing.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  await drawing.decode();
  const canvas = document.createElement('canvas');
  canvas.width = PAGE_WIDTH * SCALE;
  canvas.height = height * SCALE;
  const brush = canvas.getContext('2d')!;
  brush.fillStyle = 'white';
  brush.fillRect(0, 0, canvas.width, canvas.height);
  brush.drawImage(drawing, 0, 0, canvas.width, canvas.height);
  const picture = atob(canvas.toDataURL('image/jpeg', 0.9).split(',')[1]!);
  return { picture, width: canvas.width, height: canvas.height };
}

const stream = (entries: string, content: string) =>
  `<< ${entries} /Length ${content.length} >>\nstream\n${content}\nendstream`;

/**
 * Converts an HTML page to a PDF in Base64. Browsers can only print what is on the screen, so the page is drawn on a
 * single sheet of the page's full length.
 */
export async function htmlToPdf(html: string): Promise<string> {
  const { picture, width, height } = await drawPage(html);
  const sheetHeight = Math.round((SHEET_WIDTH * height) / width);
  const look = `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${SHEET_WIDTH} ${sheetHeight}] /Contents 4 0 R /Resources << /XObject << /Page 5 0 R >> >> >>`,
    stream('', `${SHEET_WIDTH} 0 0 ${sheetHeight} 0 0 cm /Page Do`),
    stream(`${look} /BitsPerComponent 8 /Filter /DCTDecode`, picture),
  ];
  let pdf = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = pdf.length;
    pdf += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const end = pdf.length;
  const count = objects.length + 1;
  pdf += `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}`;
  pdf += `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF`;
  return btoa(pdf);
}
