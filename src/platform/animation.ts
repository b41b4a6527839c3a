/** For every animation of moves, scales and opacities. The native driver can't animate sizes and colours. */
export const useNativeDriver: boolean = true;
