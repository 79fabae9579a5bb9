import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import type { BgItem } from '#s/com/item/BgItem';
import type { NumSel } from '#s/com/NumSel';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { BagN } from '#s/m/bag/BagN';
import { RedDot } from '#s/m/redDot/RedDot';
import { gemBadge, gemTypeBadge } from '../../badges';
import { countTo, GEM_NAMES, GEM_TYPES, TOP_GEM_LEVEL } from '../../kinds';
import { ForgePage } from '../ForgePage';
import { SUCCESS_EFFECT } from '../PartPage';
import { type CombineForm, showRecipe } from './combineForm';

const SOURCE_LEVELS = countTo(TOP_GEM_LEVEL - 1);
const leafOf = (type: number, level: number) => type * 100 + level;

/** Combines gems of one level into gems of the next. */
export class EqpStnCmb extends ForgePage implements CombineForm {
  tree!: FoldTree;
  curIcn!: ItemNeed;
  nxtIcn!: BgItem;
  tName!: Label;
  tInfo!: Label;
  amount!: NumSel;
  bDo!: Node;
  animNd!: Node;

  curTyp = 2;
  /** Of the gems that go in. */
  curLv = 1;

  private get nxtIId(): number {
    return this.forge.gems.getSId(this.curTyp, this.curLv + 1);
  }

  protected override begin(): void {
    this.tree.prefer = () => null;
    this.tree.onChoose = (leaf, [each]) => this.setCur(each, leaf - leafOf(each, 0));
    const type = GEM_TYPES.findLast((each) => this.lowestCombinable(each)) ?? this.curTyp;
    this.reveal(type, this.lowestCombinable(type) ?? 1);
    this.addE(EId.On_StickSuccess, this.onCombined);
  }

  combine(): void {
    if (this.forge.gems.gemCombines(this.curTyp, this.curLv) > 0) BagN.I.CItemStick(this.nxtIId, this.amount.count);
    else showSources(this.forge.gems.getSId(this.curTyp, this.curLv));
  }

  protected draw(): void {
    showRecipe(this, this.nxtIId, true);
  }

  private reveal(type: number, level: number): void {
    const twigs = GEM_TYPES.map((id) => ({
      id,
      text: GEM_NAMES[id],
      badge: gemTypeBadge(id),
      children: SOURCE_LEVELS.map((from) => ({
        id: leafOf(id, from),
        text: `${from + 1}级${GEM_NAMES[id]}`,
        badge: gemBadge(id, from),
      })),
    }));
    this.tree.show(twigs, leafOf(type, level));
    this.setCur(type, level);
  }

  private setCur(type: number, level: number): void {
    [this.curTyp, this.curLv] = [type, level];
    const { forge, nxtIId } = this;
    showRecipe(this, nxtIId);
    this.tInfo.string = `${forge.gems.gemAttr(nxtIId).attrs[0]?.name ?? ''}+${forge.gems.gStoV(nxtIId)}`;
    RedDot.Add(gemBadge(type, level), this.bDo);
  }

  private lowestCombinable(type: number): number | undefined {
    return SOURCE_LEVELS.find((level) => this.forge.gems.gemCombines(type, level) > 0);
  }

  private onCombined(): void {
    if (this.node.activeInHierarchy) AiaCfg.I.showEffect(SUCCESS_EFFECT, this.animNd);
    this.setCur(this.curTyp, this.curLv);
  }
}
