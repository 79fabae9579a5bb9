import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { FoldTree, Twig } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import type { HeldItem } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { RedDot } from '#s/m/redDot/RedDot';
import type { Pet2 } from '#types/proto';
import { STAR_STONE, TOP_STAR } from '../../ids';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import { showPiece, showStars } from '../com/pieceLooks';

const QUALITY_NAMES = ['', '绿色', '蓝色', '紫色', '橙色', '红色', '金色', '彩色'];
const FIRST_SHOWN_QUALITY = 5;

/** Qualities and stars as one ladder: every raise takes a piece one rung up. */
const rungOf = (quality: number, star: number) => quality * (TOP_STAR + 1) + star;
const stateAt = (rung: number) => [Math.floor(rung / (TOP_STAR + 1)), rung % (TOP_STAR + 1)] as const;
const candidatesFor = (rung: number) => PetEqM.I.getOwnEquipsByQualityStar(...stateAt(rung - 1));

/** The page that raises a piece by a star, or after the last star by a quality. */
export class PetEStr extends CmpBse {
  tree!: FoldTree;
  lblTips!: Label;
  lblPreviewTitle!: Label;
  ndTargetProp!: BgItem;
  ndTargetPlus!: Node;
  ndTargetChangeButton!: Node;
  lytTargetStar!: Node;
  ndPreviewProp!: BgItem;
  lytPreviewStar!: Node;
  gains!: AttrBlock;
  material!: ItemNeed;
  ndUpStarButton!: Node;
  ndUpQualityButton!: Node;

  private petData: Pet2 | undefined;
  private readonly rungs = [...new Set(Config.I.Cfg_PetEquip_StartUp.map((row) => rungOf(row.Quality, row.Star)))].sort(
    (a, b) => a - b,
  );
  /** The state that the raise is to reach. */
  private rung = 0;
  private targetId = '';

  /** Only while it stands one rung below the chosen one. */
  private get target(): HeldItem | undefined {
    return candidatesFor(this.rung).find(({ itemData }) => itemData.Id === this.targetId);
  }

  private get raised() {
    const item = this.target?.itemData;
    const step = item && PetEqM.I.formulas.nextStep(item);
    return step && { cost: String2Item(step.cost), record: wrapItem({ ...item, ...step.changes, Id: '' }) };
  }

  override onLoad(): void {
    this.tree.onChoose = (rung) => this.select(rung);
    this.tree.prefer = ([quality]) => this.rungs.find((rung) => stateAt(rung)[0] === quality && this.calls(rung));
    this.addE(EId.On_PetEquip_ChooseEquip, (id) => this.select(this.rung, id));
    this.addE(EId.On_PetEquip_ChooseTakeOff, () => this.select(this.rung, ''));
    this.addE(EId.On_S2CPetEquipStarUp, this.onRaised);
    this.addE(EId.On_S2CPetEquipQualityUp, this.onRaised);
    this.addEach([EId.On_Bag_Item_Change, EId.On_Pet_Update], () => this.draw());
  }

  init(pet: Pet2, itemId: string): void {
    this.petData = pet;
    if (this.follow(itemId)) return;
    const usual = this.rungs.find((rung) => stateAt(rung)[0] === FIRST_SHOWN_QUALITY) ?? this.rungs[0];
    this.select(this.rungs.find((rung) => this.calls(rung)) ?? usual);
  }

  showPetEChWin(): void {
    const [quality, star] = stateAt(this.rung - 1);
    if (candidatesFor(this.rung).length) PetEqM.I.showPetECh(this.target?.itemData.Id ?? '', quality, star);
    else MsgToast.Show(`暂无${QUALITY_NAMES[quality]}${star > 0 ? `${star}星` : ''}装备`);
  }

  preview(): void {
    const { raised, target } = this;
    if (raised) Views.InfPEq.Show(raised.record, ShowSrc.Normall, { oldItemDataC: target });
  }

  raise(): void {
    if (!this.raised) MsgToast.Show(this.lblTips.string);
    else if (!ensure(this.material.amount)) return;
    else if (stateAt(this.rung)[1] > 0) PetEqN.I.c_C2SPetEquipStarUp(this.targetId);
    else PetEqN.I.c_C2SPetEquipQualityUp(this.targetId);
  }

  private onRaised(id: string): void {
    if (id === this.targetId && !this.follow(id)) this.select(this.rung);
  }

  /** Goes to the piece's next raise, if it has one. */
  private follow(id: string): boolean {
    const rung = this.rungs.find((each) => candidatesFor(each).some(({ itemData }) => itemData.Id === id));
    if (rung) this.select(rung, id);
    return !!rung;
  }

  private wornCandidates(rung: number): HeldItem[] {
    return candidatesFor(rung).filter(({ itemData }) => this.petData?.Equips.includes(itemData.Id));
  }

  private calls(rung: number): boolean {
    return !!this.petData?.B && this.wornCandidates(rung).some(({ itemData }) => PetEqM.I.canRaise(itemData));
  }

  private select(rung: number, targetId = this.wornCandidates(rung)[0]?.itemData.Id ?? ''): void {
    this.rung = rung;
    this.targetId = targetId;
    this.draw(rung);
  }

  private twigs(): Twig[] {
    return [...new Set(this.rungs.map((rung) => stateAt(rung)[0]))].map((quality) => {
      const children = this.rungs
        .filter((rung) => stateAt(rung)[0] === quality)
        .map((id) => ({ id, text: `${QUALITY_NAMES[quality]}${stateAt(id)[1]}星`, marked: this.calls(id) }));
      return {
        id: quality,
        text: `${QUALITY_NAMES[quality]}装备`,
        children,
        marked: children.some(({ marked }) => marked),
      };
    });
  }

  private draw(reveal?: number): void {
    const { target, raised } = this;
    const [, star] = stateAt(this.rung);
    this.tree.show(this.twigs(), reveal);
    this.lblTips.string = star > 0 ? '手动选择需要升星的装备' : '手动选择需要升品的装备';
    this.lblPreviewTitle.string = star > 0 ? '升星预览' : '升品预览';
    this.ndUpStarButton.active = star > 0;
    this.ndUpQualityButton.active = star === 0;
    RedDot.add1(star > 0 ? this.ndUpStarButton : this.ndUpQualityButton, null, this.calls(this.rung));

    showPiece(this.ndTargetProp, target?.itemData, { needLink: false });
    showPiece(this.ndPreviewProp, raised?.record.itemData, { needLink: false });
    showStars(this.lytTargetStar, target?.itemData.Star ?? 0);
    showStars(this.lytPreviewStar, star);
    this.lytTargetStar.active = this.ndTargetChangeButton.active = this.gains.node.active = !!target;
    this.ndTargetPlus.active = this.lblTips.node.active = !target;
    if (target && raised) {
      this.gains.show(PetEqM.I.getEquipBaseAttr(target.itemData), PetEqM.I.getEquipBaseAttr(raised.record.itemData));
    }
    this.material.setData(raised?.cost.id ?? STAR_STONE, raised?.cost.num ?? 0);
    this.material.node.need('count').active = !!raised;
  }
}
