import { Platform } from 'react-native';

/**
 * Dragging a list puts the on-screen keyboard away. A browser also scrolls a list to show the field that has just got
 * the focus, and the field would lose it again.
 */
export const keyboardDismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';
