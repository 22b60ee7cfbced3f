/*
 * Checks that `readPdf` undoes `writePdf` and that the file's offsets are right. The title brings
 * in an accent, brackets and a backslash to try the escaping, and the long paragraphs force page
 * breaks.
 */
import { readPdf, writePdf, type Paragraph } from './pdf';

const paragraphs: Paragraph[] = [
  { style: 'title', text: 'Café (closed) \\ open' },
  ...Array.from({ length: 20 }, (): Paragraph => ({
    style: 'text',
    text: 'Some words. '.repeat(30).trim(),
  })),
];

test('what is written over several pages is read back', () => {
  expect(readPdf(writePdf(paragraphs))).toEqual(paragraphs);
});

test("the file's index points at its objects, as every reader demands", () => {
  const file = Buffer.from(writePdf(paragraphs)).toString('latin1');
  const index = file.slice(Number(/startxref\n(\d+)/.exec(file)?.[1]));
  const places = [...index.matchAll(/^(\d{10}) 00000 n $/gm)].map(([, at]) => Number(at));
  // Three pages make eight objects, two for each page besides the catalogue and the page tree; the
  // ninth entry is the free one at 0.
  expect(index).toMatch(/^xref\n0 9\n/);
  expect(places.map((at) => file.slice(at, at + 7))).toEqual(
    [1, 2, 3, 4, 5, 6, 7, 8].map((n) => `${n} 0 obj`),
  );
});
