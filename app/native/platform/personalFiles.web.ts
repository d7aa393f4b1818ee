/** A page keeps no copies of the person's documents. */
export async function dropPersonalFiles(): Promise<void> {}
