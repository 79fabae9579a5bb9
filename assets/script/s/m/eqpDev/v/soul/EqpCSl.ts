import { Label, type Node, type Sprite, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { powerOf } from '#s/com/attr/Attribute';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { GetStr } from '#s/com/attr/attrTexts';
import { BgItem } from '#s/com/item/BgItem';
import type { CostRow } from '#s/com/v/CostRow';
import type { HeldItem } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { EqDevN } from '../../EqDevN';
import { PARTS, SOULS } from '../../kinds';
import { AS_WORN, PartPage, type SlotLook } from '../PartPage';
import { EqpCSP, showSoul } from './EqpCSP';
import { EqpJLSuit } from './EqpJLSuit';

const AS_CAST = 8;

/** Soul casting: binds one of four souls to a part, and raises it. */
export class EqpCSl extends PartPage {
  hunArr: Toggle[] = [];
  zhIcon!: Sprite;
  zhTxt!: Label;
  nowCard!: Node;
  nextCard!: Node;
  arrow!: Node;
  /** The cost and the button. */
  nodeNO!: Node;
  nodeFull!: Node;
  allBack!: Label;
  cost!: CostRow;
  btnZh!: Node;

  protected override readonly needsWorn = true;

  get MHunId(): number {
    return this.forge.souls.shownSoul;
  }

  /** Opens on the soul that the part has: any other would start over. */
  protected override begin(): void {
    const own = RoleM.I.dicZhLvInfo[this.selPart]?.MingHunID || 1;
    this.forge.souls.shownSoul = own;
    this.hunArr[own - 1].setSilently(true);
  }

  onSoul({ node }: Toggle): void {
    this.forge.souls.shownSoul = Number(node.name) + 1;
    this.drawSoon();
  }

  cast(): void {
    if (this.cost.ensure()) EqDevN.I.CZhuHun(this.selPart, this.MHunId, () => this.isValid && this.celebrate());
  }

  showPower(): void {
    EqpCSP.Show(this.MHunId);
  }

  showWornSuits(): void {
    EqpJLSuit.Show();
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    const { MingHunID = 0, Level = 0 } = RoleM.I.dicZhLvInfo[part] ?? {};
    return piece
      ? { caption: `${this.nameOf(MingHunID)}Lv.${Level}`, isRed: this.forge.souls.castableSouls(part).length > 0 }
      : {};
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const soul = this.MHunId;
    const { MingHunID: own = soul, Level = 0 } = RoleM.I.dicZhLvInfo[part] ?? {};
    const next = this.forge.souls.nextCast(part, soul);
    showSoul(this.zhIcon, soul);
    this.zhTxt.string = `${this.nameOf(soul)}之力`;
    this.drawCard(this.nowCard, piece, AS_WORN, own, Level);
    this.nextCard.active = this.arrow.active = this.nodeNO.active = next !== null;
    this.nodeFull.active = next === null;
    if (next) {
      this.drawCard(this.nextCard, piece, AS_CAST, soul, next.level);
      this.cost.setData(next.cost.id, next.cost.num);
    }
    this.allBack.string = own === soul ? '' : `更换后从1级开始，${this.nameOf(own)}石全部返还`;

    const castable = this.forge.souls.castableSouls(part);
    for (const each of SOULS) RedDot.add1(this.hunArr[each - 1].node, null, castable.includes(each));
    RedDot.add1(this.btnZh, null, castable.includes(soul));
    return this.fightValue();
  }

  private nameOf(soul: number): string {
    return this.forge.souls.getZHlevelS(soul)[0]?.MingHunName ?? '';
  }

  private attrOf(soul: number, level: number): Attribute {
    return AttrModel.GetAttribute(this.forge.souls.getZHlevel(soul, level)?.AttrId ?? 0);
  }

  private drawCard(card: Node, piece: HeldItem | null, source: number, soul: number, level: number): void {
    const set = level > 0 ? this.attrOf(soul, level) : this.attrOf(soul, 1).mul(0);
    this.showPiece(card.need('cell/BgItem', BgItem), piece, source);
    card.need('level', Label).string = `Lv.${level}`;
    card.need('attrs', Label).string = GetStr(set, 1, '\n');
  }

  private fightValue(): number {
    const { dicZhLvInfo, dicZhSuitInfo } = RoleM.I;
    const cast = PARTS.flatMap((part) => (this.forge.isWearPartEqp(part) && dicZhLvInfo[part]) || []);
    const suits = Config.I.Cfg_Equip_ZhuHun_Suit_Data.filter(({ SuitId }) => dicZhSuitInfo[SuitId]);
    const sets = [
      ...cast.map(({ MingHunID, Level }) => this.attrOf(MingHunID, Level)),
      ...suits.map((suit) => this.forge.souls.soulSuitAttr(suit)),
    ];
    return powerOf(sets);
  }
}
