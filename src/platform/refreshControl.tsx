import {
  type RefreshControlProps as NativeProps,
  RefreshControl as NativeRefreshControl,
} from 'react-native';

export interface RefreshControlProps extends Pick<NativeProps, 'refreshing' | 'progressViewOffset'> {
  onRefresh: () => void;
  /** Colour of the sign that turns while the list reloads. */
  color: string;
  /** Off, pulling does nothing. */
  enabled?: boolean;
}

/**
 * Reloads a list that the guest pulls down. It is given to the list as `refreshControl`; a list's own `onRefresh`
 * does nothing in a browser.
 */
export function RefreshControl({ color, enabled = true, onRefresh, ...rest }: RefreshControlProps) {
  // The list hands over more than our properties: on Android itself, as the child.
  return (
    <NativeRefreshControl
      {...rest}
      enabled={enabled}
      // iOS can't switch the pull off.
      onRefresh={enabled ? onRefresh : undefined}
      tintColor={color}
      colors={[color]}
    />
  );
}
