import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** A long title ends before the buttons; the browser's header would draw it under them. The phone's types don't know these. */
const buttonsFirst: object = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', flexShrink: 0 },
};

/** What all headers have in common. */
export const headerOptions: NativeStackNavigationOptions = buttonsFirst;
