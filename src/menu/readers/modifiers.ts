import { flag, number, text, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import type { MenuModifier, StoredModifier } from '../types';

/**
 * @param usual what holds where the server says nothing
 * @param hidden the menu itself doesn't hold it
 */
export const readModifier = (
  sent: UnknownRecord,
  id: string,
  usual: Partial<MenuModifier> = {},
  hidden = false,
): StoredModifier => ({
  ID: id,
  Name: text(sent.Name) || usual.Name || '',
  Price: number(sent.Price) ?? usual.Price ?? 0,
  Weight: number(sent.Weight) ?? usual.Weight,
  Quantity: number(sent.Quantity) ?? usual.Quantity,
  Measure: number(sent.Measure) ?? usual.Measure,
  GroupID: text(sent.GroupID) || usual.GroupID,
  SortedWeight: number(sent.SortedWeight) ?? usual.SortedWeight ?? 0,
  ValueMin: number(sent.ValueMin) ?? usual.ValueMin ?? 0,
  ValueMax: number(sent.ValueMax) ?? usual.ValueMax ?? 0,
  ValueDefault: number(sent.ValueDefault) ?? usual.ValueDefault ?? 0,
  Image: readImage(sent.Image) ?? usual.Image,
  Active: flag(sent.Active) ?? usual.Active,
  DisabledOnTerminal: flag(sent.DisabledOnTerminal) ?? usual.DisabledOnTerminal,
  hidden,
});
