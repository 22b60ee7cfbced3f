const BELOW_TWENTY =
  'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen'.split(
    ' ',
  );
const TENS = '_ _ twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');
/** Of each group of three digits, from the right. */
const SCALES = ['', 'thousand', 'million', 'billion', 'trillion'];

function convertLessThanOneThousand(number: number): string[] {
  if (number === 0) return [];
  if (number < 20) return [BELOW_TWENTY[number]!];
  const [word, rest] =
    number < 100
      ? [[TENS[Math.floor(number / 10)]!], number % 10]
      : [[BELOW_TWENTY[Math.floor(number / 100)]!, 'hundred'], number % 100];
  return [...word, ...convertLessThanOneThousand(rest)];
}

/**
 * "four thousand five hundred and twenty five cents". Cents are never carried: 0.995 has a hundred.
 * Above the trillions only the last fifteen digits are told.
 */
export function convertAmountToWords(amount: number) {
  if (amount === 0) return 'zero';
  if (!Number.isFinite(amount)) return '';

  const whole = Math.floor(amount);
  const inGroups = SCALES.map((scale, place) => {
    const words = convertLessThanOneThousand(Math.floor(whole / 1000 ** place) % 1000);
    return words.length > 0 ? [...words, scale] : [];
  });
  const words = inGroups.reverse().flat().filter(Boolean);

  const cents = convertLessThanOneThousand(Math.round((amount - whole) * 100));
  if (cents.length > 0) words.push(...(words.length > 0 ? ['and'] : []), ...cents, 'cents');
  return words.join(' ');
}
