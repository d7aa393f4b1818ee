/**
 * Turns fields of an answer, or lists of them, into numbers wherever they stand: the service may write them as texts, which
 * "+" would join and "===" never finds.
 */
export function readNumbers(value: unknown, fields: RegExp, field = ''): unknown {
  if (typeof value === 'string')
    return fields.test(field) && value.trim() && Number.isFinite(Number(value)) ? Number(value) : value;
  if (typeof value !== 'object' || !value) return value;
  for (const [name, part] of Object.entries(value)) {
    const read = readNumbers(part, fields, Array.isArray(value) ? field : name);
    if (read !== part) Object.assign(value, {[name]: read});
  }
  return value;
}
