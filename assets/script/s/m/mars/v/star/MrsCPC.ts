import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { gEnoughColor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { ExtRow } from '#s/m/skin/extensions';
import { MarsM } from '../../MarsM';
import { countIn } from '../../starRules';
import { type Candidate, MrsMtS } from './MrsMtS';

/** No node asks for more, and a longer list would only hide the other material. */
const MOST_OFFERED = 8;

/** The cost cell for the war-god materials of a node. It keeps the confirmed choice while the node stays the same. */
export class MrsCPC extends CmpBse {
  icon!: Sprite;
  plus!: Node;
  count!: Label;

  /** "id:count|id:count". */
  s_selItems = '';

  private row: ExtRow | undefined;
  private candidates: Candidate[] = [];

  get s_needNum(): number {
    return this.row?.CostSkin ?? 0;
  }

  get s_hasNum(): number {
    return String2Items(this.s_selItems).reduce((sum, { num }) => sum + num, 0);
  }

  override onLoad(): void {
    const take = ({ s_selItems }: { s_selItems: string }) => {
      this.s_selItems = s_selItems;
      this.show(this.row);
    };
    this.addE(EId.On_WarriorGoldChaItemSel, take);
  }

  /** Hidden without a row, or for one that takes no materials. */
  show(row: ExtRow | undefined): void {
    const spare = row ? MarsM.I.spareMaterials(row.SkinId, row) : [];
    const isHeld = spare.every(({ id, num }) => countIn(this.s_selItems, id) <= num);
    if (row !== this.row) this.candidates = [];
    if (row !== this.row || !isHeld) this.s_selItems = '';
    this.row = row;
    this.candidates = spare.flatMap(({ id, num }) => {
      const known = this.candidates.filter((candidate) => candidate.id === id);
      const length = Math.min(num, Math.max(MOST_OFFERED, this.s_needNum));
      return Array.from({ length }, (_, at) => known[at] ?? { id, sel: false });
    });
    this.node.active = this.s_needNum > 0;
    if (!this.node.active) return;
    const isEnough = this.s_hasNum >= this.s_needNum;
    setItemIcon(this.icon, String2Items(this.s_selItems).at(0)?.id ?? spare.at(0)?.id ?? 0);
    this.icon.node.opacity = isEnough ? 255 : 110;
    this.plus.active = !isEnough;
    this.count.string = `${this.s_hasNum}/${this.s_needNum}`;
    this.count.node.color = gEnoughColor(isEnough);
  }

  pick(): void {
    MrsMtS.Show(this.s_needNum, this.candidates);
  }
}
