type Rules = {
  presence?: {message?: string};
  length?: {maximum: number; message?: string};
  format?: {pattern: RegExp; message?: string};
  /** Texts count as the number that they spell; a bound that isn't a number sets no rule. */
  numericality?: {onlyInteger?: boolean; greaterThanOrEqualTo?: number; lessThanOrEqualTo?: number};
  /** Holds for numbers only, not for texts. */
  custom?: {multipleOf: number; message?: string};
};

/** The rules of each field. A message that begins with "^" is shown without the field's name. */
export type Constraints = Record<string, Rules>;

/** The messages of each field that breaks a rule, first rule first; an empty record when all is well. */
export function customValidate(values: Record<string, unknown>, constraints: Constraints) {
  const messages: Record<string, string[]> = {};
  for (const [field, rules] of Object.entries(constraints)) {
    const found = check(values[field], rules);
    if (found.length) messages[field] = found.map(message => withName(field, message));
  }
  return messages;
}

function check(value: unknown, {presence, length, format, numericality, custom}: Rules) {
  if (value === undefined || value === null || (typeof value === 'string' && !value.trim()))
    return presence ? [presence.message ?? "can't be blank"] : [];
  const messages: string[] = [];
  if (length && String(value).length > length.maximum)
    messages.push(length.message ?? `is too long (maximum is ${length.maximum} characters)`);
  if (format && !format.pattern.test(String(value))) messages.push(format.message ?? 'is invalid');
  if (numericality) messages.push(...checkNumber(Number(value), numericality));
  if (custom && typeof value === 'number' && value % custom.multipleOf !== 0)
    messages.push(custom.message ?? `must be multiple of ${custom.multipleOf}`);
  return messages;
}

function checkNumber(
  value: number,
  {
    onlyInteger,
    greaterThanOrEqualTo = Number.NaN,
    lessThanOrEqualTo = Number.NaN,
  }: NonNullable<Rules['numericality']>,
) {
  if (!Number.isFinite(value)) return ['is not a number'];
  if (onlyInteger && !Number.isInteger(value)) return ['must be an integer'];
  if (value < greaterThanOrEqualTo) return [`must be greater than or equal to ${greaterThanOrEqualTo}`];
  return value > lessThanOrEqualTo ? [`must be less than or equal to ${lessThanOrEqualTo}`] : [];
}

/** "guardian_name" reads "Guardian name". */
function withName(field: string, message: string) {
  if (message.startsWith('^')) return message.slice(1);
  return `${field.charAt(0).toUpperCase()}${field.slice(1).replaceAll('_', ' ')} ${message}`;
}
