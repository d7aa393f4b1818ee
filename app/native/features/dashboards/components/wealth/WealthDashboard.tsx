/** The family's wealth: what it comes to, and what it is made of. */
export function WealthDashboard() {
  return null;
}
