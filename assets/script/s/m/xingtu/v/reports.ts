/** What the server reports of a star map, as the views need it. */
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { ServerAttr, StarPosRecord } from '#types/proto';
import type { StarLevels } from '../rules';

export const levelsOf = (records: readonly StarPosRecord[]): StarLevels =>
  Object.fromEntries(records.map(({ Pos, Level }) => [Pos, Level]));

export function setOf(entries: readonly ServerAttr[]): Attribute {
  const sum = entries.reduce((all, { Attrs }) => all.add(AttrModel.I.SetAttribute(Attrs)), new Attribute());
  sum.attrs.sort((a, b) => a.attrType - b.attrType);
  return sum;
}
