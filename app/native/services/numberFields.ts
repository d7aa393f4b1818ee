/**
 * Turns fields of an answer, or lists of them, into numbers wherever they stand: the service may write them as texts, which
 * "+" would join and "===" never finds. A longer one than a number can hold stays a text: rounded, it would be another id.
 */
export function readNumbers(value: unknown, fields: RegExp, field = ''): unknown {
  if (typeof value === 'string')
    return fields.test(field) && value.trim() && Math.abs(Number(value)) <= Number.MAX_SAFE_INTEGER
      ? Number(value)
      : value;
  if (typeof value !== 'object' || !value) return value;
  for (const [name, part] of Object.entries(value)) {
    const read = readNumbers(part, fields, Array.isArray(value) ? field : name);
    if (read !== part) Object.assign(value, {[name]: read});
  }
  return value;
}
