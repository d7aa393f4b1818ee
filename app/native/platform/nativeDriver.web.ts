/** Whether the system moves what is animated, rather than the script. */
export const nativeDriver = false;
