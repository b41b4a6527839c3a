import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { openLink } from '../../platform/links';
import { TextLink } from './TextLink';

interface AddressLinkProps {
  address?: string;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** Opens an address that stands in a text of the restaurant's. One that nothing can open does nothing. */
export const AddressLink = ({ address = '', style, children }: AddressLinkProps) => (
  <TextLink onPress={() => openLink(address.trim()).catch(() => undefined)} style={style}>
    {children}
  </TextLink>
);
