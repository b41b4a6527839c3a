import { isShowProduct } from './visibility';

/** This version is 60206.01. */
test.each<[boolean, Parameters<typeof isShowProduct>[0]]>([
  [true, { Active: true }],
  [false, {}],
  [false, { Active: false }],
  [true, { Active: true, Tags: { hide_from_mobile_app: '' } }],
  [false, { Active: true, Tags: { hide_from_mobile_app: '1' } }],
  [false, { Active: true, Tags: { hide_from_mobile_app: '1', min_version: '' } }],
  [true, { Active: true, Tags: { hide_from_mobile_app: '1', min_version: '602.06' } }],
  [false, { Active: true, Tags: { hide_from_mobile_app: '1', min_version: '602.07' } }],
  [true, { Active: true, Tags: { hide_from_mobile_app: '1', min_version: '1.2.3' } }],
  [true, { Active: true, Tags: { hide_from_mobile_app: '1', min_version: 'abc' } }],
])('shown: %s for %j', (isShown, product) => {
  expect(isShowProduct(product)).toBe(isShown);
});
