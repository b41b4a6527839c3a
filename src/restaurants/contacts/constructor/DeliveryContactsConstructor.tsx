/*
 * Builds a page from elements described in the configuration. `deliveryContactsElements` picks the
 * list for the current restaurant, reads it into a uniform shape and sorts it; `Element` then maps
 * each type to its view. A setting without a usable list gives one error text for the page, while
 * an unknown element gives a message in its own place and leaves the rest standing.
 */
import { Text, View } from 'react-native';
import { useAppSelector } from '../../../store/hooks';
import { restaurantIdSelector } from '../../../store/selectors';
import { Theme } from '../../../theme/Theme';
import { deliveryContactsStyle as styles } from './deliveryContactsStyle';
import { DELIVERY_CONTACTS_TYPES, type DeliveryContactsElement, deliveryContactsElements } from './elements';
import {
  DeliveryContactsColumn,
  DeliveryContactsRow,
  DeliveryContactsSection,
  DeliveryContactsSpace,
  DeliveryContactsText,
} from './elementViews';

/** A page that a restaurant lays out in its configuration. Its mistakes show on it, for whoever writes it. */
export function DeliveryContactsConstructor({ settings }: { settings: unknown }) {
  // The selector runs as an argument on each render, ahead of any return, as hooks require.
  const elements = deliveryContactsElements(settings, useAppSelector(restaurantIdSelector));
  // Only a missing list counts as an error. An empty one is truthy and gives an empty page.
  if (!elements) return <Text style={styles.pageError}>{Theme.dictionary.warnings.contactsPageError}</Text>;
  return (
    <View style={styles.page}>
      {elements.map((element, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: elements have no names, and their order doesn't change
        <Element key={index} element={element} isFirst={index === 0} />
      ))}
    </View>
  );
}

/**
 * `isFirst` follows the sorted order, not the order in the settings, and only a section makes use
 * of it.
 */
function Element({ element, isFirst }: { element: DeliveryContactsElement; isFirst: boolean }) {
  const { type, value, style } = element;
  switch (type) {
    case DELIVERY_CONTACTS_TYPES.section:
      return <DeliveryContactsSection value={value} isFirst={isFirst} />;
    case DELIVERY_CONTACTS_TYPES.text:
      return <DeliveryContactsText value={value} style={style} />;
    case DELIVERY_CONTACTS_TYPES.row:
      return <DeliveryContactsRow element={element} />;
    case DELIVERY_CONTACTS_TYPES.column:
      return <DeliveryContactsColumn element={element} />;
    case DELIVERY_CONTACTS_TYPES.space:
      return <DeliveryContactsSpace value={value} />;
    // Reachable because `type` is any string that was sent. An element sent with no type reads
    // `Unknown type: undefined`.
    default:
      return <Text style={styles.default}>{`Unknown type: ${type}`}</Text>;
  }
}
