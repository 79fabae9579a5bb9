/** Attributes as the suit pages and their popups write them. */
import { inGreen } from '#m/uts/tints';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';

const USUAL_ORDER = ['生命', '攻击', '防御'];

/** Name and "+value" of each. An empty set reads as the three plain ones at 0. */
export function attrLines(set: Attribute | undefined, whenEmpty = USUAL_ORDER): string[][] {
  const text = AttrModel.GetStr(set, 1, '\n', '\t+');
  return text ? text.split('\n').map((line) => line.split('\t')) : whenEmpty.map((name) => [name, '+0']);
}

export function attrText(set: Attribute): string {
  return attrLines(set)
    .map(([name, value]) => `${name} ${inGreen(value)}`)
    .join('\n');
}
