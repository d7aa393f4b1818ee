/** Whether a text at this place takes its line's height from the text around it. */
export const useInheritedLine = (): boolean => false;
