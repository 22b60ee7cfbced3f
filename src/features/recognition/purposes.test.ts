/*
 * Pins the glyphs and colours that four ids get from the look functions, one id for each path
 * through their fallbacks.
 */
import { cardLook, commonLook, purposeLook, summaryLook } from './purposes';

// Purpose 4 has a summary colour of its own, 3 has none, 8 has no name or ground, and 17 lies past
// the list of sixteen.
test.each([
  [4, 'whatshot #DC2626', 'whatshot #DC2626', 'whatshot #E61C53', '#DC2626 on #FFEDED'],
  [3, 'local-police #7C3AED', 'local-police #7C3AED', 'local-police #7C3AED', '#7C3AED on #EEE4FF'],
  [8, 'tour #EF6820', 'thumb-up-alt #ECF9FF', 'thumb-up-alt #4D5AFF', '#EF6820 on #ECF9FF'],
  [
    17,
    'thumb-up-alt #ECF9FF',
    'thumb-up-alt #ECF9FF',
    'thumb-up-alt #4D5AFF',
    '#344054 on #ECF9FF',
  ],
])('purpose %i in the two forms, in the summary and on a card', (id, ...looks) => {
  const marks = [purposeLook(id), commonLook(id), summaryLook(id)];
  const { colour, ground } = cardLook(id);
  expect([...marks.map((one) => `${one.glyph} ${one.colour}`), `${colour} on ${ground}`]).toEqual(
    looks,
  );
});
