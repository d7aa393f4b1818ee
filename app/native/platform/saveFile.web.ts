/** Offers bytes as a file of this name: as a download. */
export async function saveFile(bytes: Blob, name: string): Promise<void> {
  const link = Object.assign(document.createElement('a'), {href: URL.createObjectURL(bytes), download: name});
  link.click();
  // Released only once the browser has begun to read it.
  setTimeout(() => URL.revokeObjectURL(link.href));
}
