/** Freed of the specks of binary fractions: 0.1 and 0.2 make 0.3. */
export const tidy = (figure: number) => Number(figure.toFixed(6));

/** Rounded to cents, or to other hundredths. */
export const twoDecimals = (figure: number) => Math.round(figure * 100) / 100;

export const sum = (figures: number[]) => tidy(figures.reduce((all, one) => all + one, 0));

export const quantityOf = (rows: { quantity: number }[]) =>
  sum(rows.map(({ quantity }) => quantity));
