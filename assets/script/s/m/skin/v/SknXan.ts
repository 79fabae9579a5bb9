import type { Label, Node, RichText, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { SkinFace } from '#s/com/v/SknItm';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { ensureOne } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { canGrow } from '../chances';
import { BonusState, SKINTYPE } from '../kinds';
import type { SInfo } from '../SInfo';
import { SkinM } from '../SkinM';
import { SkinN } from '../SkinN';
import type { SkinSuitInfo } from '../SkinSuitInfo';
import { hasSomethingToDo } from '../suits';
import { attrText } from './attrLines';
import { activeMark } from './marks';
import { SBatDl } from './SBatDl';
import { ALL_PARTS, SuitPage } from './SuitPage';

/** The page of the immortal outfits, which have two bonuses and then levels, and of the `HD` suits, which come whole. */
export class SknXan extends SuitPage {
  XZDesc!: Node;
  descText!: RichText;
  SX_n!: Node;
  SX_cnt!: RichText;
  SX_JJN!: Node;
  SX_Des!: RichText;
  SX_Bg!: Sprite;
  SX_Cot!: Label;
  SX_BT!: Node;
  SX_YMJ!: Node;
  HdTzNode!: Node;
  SpriteGain!: Sprite;
  LabelDesc!: RichText;
  hdAttrs!: RichText;

  private readonly tapped = new Set<number>();

  private get isHd(): boolean {
    return this.curNodeType === SKINTYPE.HD;
  }

  levelUp(): void {
    const suit = this.curD;
    if (!suit) return;
    if (ensureOne({ id: suit.itemId, num: suit.itemNeed })) SkinN.I.CSuitUp(suit.id);
  }

  protected override onPick(suitId: number): void {
    // The server keeps the badges of the `HD` suits: the one shown until now has been seen.
    if (this.isHd && this.curD && !this.tapped.has(suitId)) SkinN.I.HideRedDot(RId.Skin_HDTZ_Base + this.curD.id, 0);
    this.tapped.add(suitId);
    super.onPick(suitId);
  }

  protected override firstOf(list: SkinSuitInfo[]) {
    return list.at(SkinM.I.getXanCAct(list));
  }

  protected override faceOf(suit: SkinSuitInfo): SkinFace {
    const badgeId = (this.isHd ? RId.Skin_HDTZ_Base : RId.Skin_XZ_Base) + suit.id;
    return { ...super.faceOf(suit), badge: !this.isHd && hasSomethingToDo(suit), badgeId };
  }

  protected override partOf({ require }: SkinSuitInfo, at: number): SInfo | undefined {
    return SkinM.I.gZInfo(require[at]);
  }

  protected override partFace(part: SInfo): SkinFace {
    const face = super.partFace(part);
    // The parts of an `HD` suit share one item, so each is shown by its own look.
    return this.isHd
      ? { ...face, star: 0, note: '', icon: `i/m/bag/itIcon/skin_${part.aId}` }
      : { ...face, badge: canGrow(part) };
  }

  protected override partTitle(part: SInfo): string {
    if (this.isHd) return super.partTitle(part);
    return part.act ? '仙装升星' : '仙装激活';
  }

  protected override draw(suit: SkinSuitInfo): void {
    const hasLevels = !this.isHd && suit.unlock2 === 1 && suit.unlock4 === 1;
    this.HdTzNode.active = this.isHd;
    this.SX_n.active = hasLevels;
    this.descText.string = this.promiseOf(suit);
    this.XZDesc.active = !this.isHd && !this.isWhole(suit) && this.descText.string !== '';
    this.showBonuses(suit, this.isHd || hasLevels ? [] : this.bonusesOf(suit));
    if (this.isHd) {
      this.HdTzHandle(suit);
      return;
    }
    const figure = this.partOf(suit, 1);
    if (figure) showSkinFigure(this.AnimS, FuncType.RoleEquip, figure);
    this.power.show(suit.attrTotal.fightValue, () => SBatDl.Show(1, this.curD));
    if (hasLevels) this.drawLevel(suit);
  }

  /** What an incomplete outfit will give. */
  protected promiseOf(_suit: SkinSuitInfo): string {
    return '集齐4件仙装即可幻化';
  }

  protected drawLevel({ upAttr, isMax, upNeed, num, itemId, itemOwn, itemNeed }: SkinSuitInfo): void {
    this.SX_cnt.string = attrText(upAttr);
    this.SX_YMJ.active = isMax;
    this.SX_JJN.active = !isMax;
    if (isMax) return;
    const color = (isMet: boolean) => (isMet ? this.color_g : this.color_r);
    const count = `<color=${color(num >= ALL_PARTS)}>${num}/4</c>`;
    this.SX_Des.string = `<color=#533d2b>全部套装达到${upNeed}星(</c>${count}<color=#533d2b>)</c>`;
    setItemIcon(this.SX_Bg, itemId);
    this.SX_Cot.string = `${itemOwn}/${itemNeed}`;
    this.SX_Cot.node.color = color(itemOwn >= itemNeed);
    this.SX_BT.need('red').active = itemOwn >= itemNeed && num >= ALL_PARTS;
  }

  private bonusesOf(suit: SkinSuitInfo) {
    return ([2, 4] as const).map((parts) => {
      const waiting = suit.unlock >= parts ? BonusState.CanActivate : BonusState.Lacking;
      const state = suit[`unlock${parts}`] ? BonusState.Active : waiting;
      const glows = this.curNodeType === SKINTYPE.RYXZ;
      const activate = () => SkinN.I.CActiveExt(suit.id, parts);
      return { parts, attr: suit[`attr${parts}`], state, glows, isMarked: true, activate };
    });
  }

  private HdTzHandle(suit: SkinSuitInfo): void {
    this.showDressed(suit, ['roleResID', 'horseResID', 'wingResID', 'weaponResID']);
    setSprite(this.SpriteGain, activeMark(suit.hdUnlock));
    this.LabelDesc.string = suit.hdActDesc;
    this.hdAttrs.string = attrText(suit.hdTotalAttr);
  }
}
