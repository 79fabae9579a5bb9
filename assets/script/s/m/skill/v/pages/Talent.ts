import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { TaletM } from '../../talent/TaletM';
import { TalTip } from './TalTip';
import { TBtTip } from './TBtTip';
import type { TlnItm } from './TlnItm';

export const TALENTS_PER_TIER = 3;

/** The talent page: the tree, tier above tier. */
export class Talent extends CmpBse {
  items: TlnItm[] = [];
  /** What each tier still takes. */
  gates: Label[] = [];
  level!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;

  override start(): void {
    this.addEach([EId.On_Role_Talent_Change, EId.On_Bag_Item_Change], this.refUi);
    this.refUi();
  }

  refUi(): void {
    const { talents, currLv, fightValue } = TaletM.I;
    for (const [index, item] of this.items.entries()) item.stData(talents[index]);
    for (const [tier, gate] of this.gates.entries()) {
      const first = talents.at(tier * TALENTS_PER_TIER);
      gate.string = first?.Lock ? `天赋等级达到${first.NeedLevel}级开启` : '';
    }
    this.level.string = `天赋等级 ${currLv}`;
    this.power.show(fightValue, TBtTip.Show);
    const canRise = talents.some(({ next }) => next);
    this.attrs.show(TaletM.I.attrVal(currLv), canRise ? TaletM.I.attrVal(currLv + 1) : null);
  }

  /** Opens the talent whose next level is the cheapest. */
  recommend(): void {
    const open = TaletM.I.talents.filter(({ Lock, next }) => !Lock && next);
    const [best] = open.sort((a, b) => (a.next?.cost.num ?? 0) - (b.next?.cost.num ?? 0));
    if (best) TalTip.Show(best);
    else MsgToast.ShowWithColor('所有天赋均已满级');
  }
}
