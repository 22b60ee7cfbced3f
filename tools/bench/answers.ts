/*
 * Times the app's own reading of an enciphered reply at two sizes, with rows made here and
 * enciphered by the server's cipher.
 */
import { deepEqual } from 'node:assert/strict';
import { encipher } from '../../server/core/cipher';
import { appCode, timed } from './appCode';
import { KB, type Figure, type Measure } from './figure';
import { notificationRow, numbersFrom } from './samples';

/** From the text of an enciphered reply to the rows that a screen gets. */
export const answers: Measure = async () => {
  const { readReply, answerOf } =
    appCode<typeof import('@/network/readReply')>('@/network/readReply');
  // The comma between two rows counts too, so dividing the wanted size by this gives the number of
  // rows.
  const rowBytes = Buffer.byteLength(`${JSON.stringify(notificationRow(1000))},`);

  const figures: Figure[] = [];
  for (const size of [30, 300]) {
    const rows = numbersFrom(1000, Math.round((size * KB) / rowBytes)).map(notificationRow);
    const reply = { status: 200, text: encipher(JSON.stringify(rows)) };
    const read = () => answerOf(readReply({ isEnciphered: true }, reply));
    const runs = await timed(read);
    // Read once more, untimed: rows that come back changed throw here and yield no figure.
    deepEqual(read(), rows);
    figures.push({ name: `Deciphering and reading an answer of ${size} KB`, unit: 'ms', runs });
  }
  return figures;
};
