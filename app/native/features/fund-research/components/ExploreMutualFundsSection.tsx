/** Funds to begin with, by theme. Nothing yet. */
export const ExploreMutualFundsSection = () => null;
