import type { UnknownRecord } from '../outsideData';
import { applicationFields } from './fields/application';
import { cartFields } from './fields/cart';
import { checkoutFields } from './fields/checkout';
import { compositeFields } from './fields/composite';
import { homeFields } from './fields/home';
import { menuFields } from './fields/menu';
import { placesFields } from './fields/places';
import { fieldsWithoutEffect } from './fields/withoutEffect';

/**
 * Every setting of the remote configuration, read from one answer. What the answer lacks has its default,
 * whatever an earlier answer said.
 */
export const configFields = (sent: UnknownRecord) => ({
  ...applicationFields(sent),
  ...placesFields(sent),
  ...menuFields(sent),
  ...compositeFields(sent),
  ...cartFields(sent),
  ...checkoutFields(sent),
  ...homeFields(sent),
  ...fieldsWithoutEffect(sent),
});

export type ConfigFields = ReturnType<typeof configFields>;
