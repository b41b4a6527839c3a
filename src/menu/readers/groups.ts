import { flag, number, text, texts, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import type { StoredGroup } from '../types';

/** A group that nothing has been put into yet. */
export const readGroup = (sent: UnknownRecord, id: string): StoredGroup => ({
  ID: id,
  Name: text(sent.Name),
  Active: flag(sent.Active),
  ParentGroupID: text(sent.ParentGroupID),
  ChildGroupsID: texts(sent.ChildGroupsID),
  ChildProductsID: texts(sent.ChildProductsID),
  SortWeight: number(sent.SortWeight) ?? 0,
  Img: readImage(sent.Img),
  Type: number(sent.Type) ?? 0,
  MenuSpecialText: text(sent.MenuSpecialText) || undefined,
  DisabledOnTerminal: flag(sent.DisabledOnTerminal),
  ChildProducts: [],
  ChildGroups: [],
  Constructors: [],
});
