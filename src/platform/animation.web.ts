/** A browser has no native driver; asking for it logs a warning with each animation. */
export const useNativeDriver: boolean = false;
