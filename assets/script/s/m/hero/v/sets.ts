import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';

/** The attribute set of a table row; nothing without the row. */
export const setOfRow = (row: { AttrId: number } | undefined): Attribute | undefined =>
  row && AttrModel.GetAttribute(row.AttrId);
