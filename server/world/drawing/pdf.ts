/**
 * Writes styled paragraphs as a small PDF and reads them back. `pagesOf` wraps each text by its
 * style's `letters` and sets it as one marked block; `writePdf` wraps the pages in numbered
 * objects and an index of their offsets. `readPdf` searches for exactly those marks and line
 * endings, so a change to the drawing orders has to be made in both.
 */
export type Paragraph = { style: keyof typeof STYLES; text: string };

// `letters` is how many fit on a line of an A4 page.
const STYLES = {
  title: { font: 'Bold', size: 20, letters: 42 },
  heading: { font: 'Bold', size: 13, letters: 66 },
  text: { font: 'Plain', size: 11, letters: 86 },
};
const PAGE = { width: 595, height: 842, margin: 64 };

const font = (name: string) =>
  `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
const FONTS = `<< /Plain ${font('Helvetica')} /Bold ${font('Helvetica-Bold')} >>`;

/** The built-in fonts have Latin letters only. */
const escaped = (line: string) => line.replace(/[^ -~\xA0-\xFF]/g, '?').replace(/[\\()]/g, '\\$&');

/**
 * Takes as many whole words as fit; a single word longer than the line stays whole on its own.
 * Spaces and line breaks between lines are dropped, and an empty text gives no lines.
 */
const linesOf = (text: string, letters: number) =>
  text.match(new RegExp(`\\S(.{0,${letters - 1}}(?=\\s|$)|\\S*)`, 'g')) ?? [];

/** The drawing orders of each page; every paragraph is one block, marked with its style. */
function pagesOf(paragraphs: Paragraph[]) {
  const pages = [''];
  let y = PAGE.height - PAGE.margin;
  for (const { style, text } of paragraphs) {
    const { font: name, size, letters } = STYLES[style];
    const lines = linesOf(text, letters).map((line) => `(${escaped(line)}) '`);
    const leading = size * 1.5;
    // A paragraph is not split: if its last line would fall into the margin, all of it moves to a
    // new page. A one-line title takes 30 points and a gap of 10, so y goes from 778 to 738.
    if (y - lines.length * leading < PAGE.margin) {
      pages.push('');
      y = PAGE.height - PAGE.margin;
    }
    const start = `/${style} BMC BT /${name} ${size} Tf ${leading} TL ${PAGE.margin} ${y} Td`;
    pages[pages.length - 1] += [start, ...lines, 'ET EMC\n'].join('\n');
    y -= lines.length * leading + 10;
  }
  return pages;
}

/** A real PDF file of plain paragraphs. */
export function writePdf(paragraphs: Paragraph[]): Uint8Array {
  const pages = pagesOf(paragraphs);
  // These numbers must match the order of `objects`: pages take 3, 5, 7 and their contents 4, 6,
  // 8.
  const kids = pages.map((_, n) => `${3 + 2 * n} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Resources << /Font ${FONTS} >> >>`,
    ...pages.flatMap((orders, n) => [
      `<< /Type /Page /Parent 2 0 R /Contents ${4 + 2 * n} 0 R >>`,
      `<< /Length ${orders.length} >>\nstream\n${orders}\nendstream`,
    ]),
  ];

  let file = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [n, object] of objects.entries()) {
    // The offset is noted before the object is added. Characters can be counted as bytes because
    // `escaped` leaves only those that Latin-1 writes as one byte.
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${n + 1} 0 obj\n${object}\nendobj\n`;
  }
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}`;
  return Buffer.from(`${file}${index}${trailer}\n%%EOF\n`, 'latin1');
}

/** The paragraphs of a file that `writePdf` made; of any other, none. */
export function readPdf(bytes: Uint8Array): Paragraph[] {
  const file = Buffer.from(bytes).toString('latin1');
  // Written text cannot end a block early, as each of its lines starts with a bracket. Wrapped
  // lines are joined again with one space.
  return [...file.matchAll(/^\/(title|heading|text) BMC (.*?)^ET EMC$/gms)].map(
    ([, style, orders = '']) => ({
      style: style as Paragraph['style'],
      text: [...orders.matchAll(/^\((.*)\) '$/gm)]
        .map(([, line = '']) => line.replace(/\\(.)/g, '$1'))
        .join(' '),
    }),
  );
}
