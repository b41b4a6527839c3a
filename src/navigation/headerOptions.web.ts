import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

const arrow =
  '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24"><path d="M20 11H7.8l5.6-5.6L12 4l-8 8 8 8 1.4-1.4L7.8 13H20z"/></svg>';

/** A long title ends before the buttons; the browser's header would draw it under them. The phone's types don't know these. */
const buttonsFirst: object = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto', flexShrink: 0 },
};

/**
 * What all headers have in common. The navigator's arrow is a file that a browser fetches with the first header: a
 * guest whose connection is gone by then would see no way back.
 */
export const headerOptions: NativeStackNavigationOptions = {
  headerBackIcon: { type: 'image', source: { uri: `data:image/svg+xml,${encodeURIComponent(arrow)}` } },
  ...buttonsFirst,
};
