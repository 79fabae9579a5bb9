import { instantiate, Label, type Node, RichText } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { stringOutput } from '#m/uts/texts';
import { type Attr, AttrModel } from '#s/com/attr/AttrModel';
import type { ItemData_C } from '#s/m/bag/BagM';

const ROLLS: Keyed<string> = {
  2: '紫色、蓝色：(随机产生1条属性)',
  3: '紫色、蓝色：(随机产生1条属性)',
  4: '橙色：(随机产生2条属性)',
  5: '红色：(随机产生3条属性)',
  6: '金色：(随机产生4条属性)',
  7: '七彩：(随机产生5条属性)',
};
const SUIT_ACTIVE = 2;
const LINE_HEIGHT = 30;

function rowFrom(template: Node, clone: boolean): Node {
  const row = clone ? instantiate(template) : template;
  if (clone) template.parent?.addChild(row);
  row.active = true;
  return row;
}

/** A section of an equipment popup: the piece's affixes, or how many it will roll, and its suit. */
export class SutEqp extends CmpBse {
  affixC!: Node;
  SuitC!: Node;

  setData(item: ItemData_C | null | undefined): void {
    if (!item) {
      this.node.destroy();
      return;
    }
    const hasAffixes = Boolean(item.additionAttrEx?.attrs.length);
    this.affixC.need('lab').active = hasAffixes;
    this.affixC.need('wen').active = !hasAffixes;
    this.affixC.need('wen', Label).string = ROLLS[item.cfg_Item?.Quality ?? 0] ?? '随机产生属性';
  }

  addOneAffix(attribute: Pick<Attr, 'name'> | null | undefined, _flag = false, clone = false): void {
    if (!attribute) return;
    const row = rowFrom(this.affixC, clone);
    row.need('lab').active = true;
    row.need('lab', Label).string = attribute.name;
    row.need('wen').active = false;
  }

  /** `id` is the number of pieces that the bonus needs. */
  addOneSuit(suit: { id: number; attrs: Attr[] } | null | undefined, reached = false, clone = false, state = 0): void {
    if (!suit) return;
    const row = rowFrom(this.SuitC, clone);
    const color = state === SUIT_ACTIVE && reached ? '#ff4242' : '#B6B0B0';
    row.need('ltxt1', RichText).string = stringOutput(`激活${suit.id}件：`, color);
    row.need('ltxt2', RichText).string = AttrModel.GetColorStr(suit, 1, '\n', color, color);
    row.height = LINE_HEIGHT * suit.attrs.length;
  }
}
