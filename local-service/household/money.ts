/** Rupees, to the paisa. */
export const paise = (value: number) => Math.round(value * 100) / 100;

export const totalOf = (parts: readonly {amount: number}[]) =>
  parts.reduce((sum, {amount}) => sum + amount, 0);
