import { Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Item } from '#m/uts/itemTexts';
import { num2Word } from '#m/uts/numbers';
import { SetGrey, setSprite, setState } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { RedDot } from '#s/m/redDot/RedDot';
import type { PlayerKingEquip } from '#types/proto';
import { WZTZN } from '../WZTZN';
import { KingPage } from './KingPage';

const SUIT_FIRST = '集齐十件装备后方可点亮命格';

/** The life grid: eight positions that are lit in turn, and together make a tier. */
export class WZMG extends KingPage {
  positions: Node[] = [];
  emblem!: Sprite;
  tier!: Label;
  hint!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  bLight!: Node;
  nMax!: Node;

  light(): void {
    if (!this.isOpen()) return;
    if (!this.model.gInfo(this.suit)?.SuitLev) MsgToast.Show(SUIT_FIRST);
    else if (this.cost.ensure()) WZTZN.I.cLifeLv(this.suit);
  }

  protected draw({ LifeLev, LifePos, SuitLev }: PlayerKingEquip): void {
    const { model, suit } = this;
    const next = model.gNextLife(suit);
    for (const [at, position] of this.positions.entries()) {
      position.need('Label', Label).string = Config.I.Cfg_King_Life_Data[`${suit}_${at + 1}`]?.Name ?? '';
      position.need('next').active = Boolean(next) && at === LifePos;
      setState(position.need('orb', Sprite), Boolean(next) && at >= LifePos);
    }
    setSprite(this.emblem, `i/m/role/wztz/icon_${suit}`);
    this.tier.string = `${model.gWord(suit)}命格·${num2Word(LifeLev)}阶`;
    this.hint.string = model.gLimit(suit) || (SuitLev ? '八宫全部点亮后命格升阶，王者之翼可继续注灵' : SUIT_FIRST);
    this.showPower([model.gLifeAttr(suit)]);
    this.attrs.show(model.gLifeAttr(suit), next && model.gLifeAttr(suit, 1));
    this.nMax.active = !next;
    this.cost.node.active = this.bLight.active = Boolean(next);
    if (next) this.cost.setData(String2Item(next.CostItem).id, String2Item(next.CostItem).num);
    SetGrey(this.bLight, !SuitLev || model.gLimit(suit) !== '');
    RedDot.add1(this.bLight, null, model.canLightLife(suit));
  }
}
