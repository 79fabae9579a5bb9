import type { Node, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import type { PickYield, Yield } from '#s/com/v/PickYield';
import type { HeldItem } from '#s/m/bag/BagM';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../../PetM';
import { KEPT_QUALITY, PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';

function awardsOf(pieces: readonly HeldItem[]): Yield {
  const sums = new Map<number, number>();
  for (const { id, num } of pieces.flatMap(({ itemData }) => String2Items(PetEqM.I.formulas.smeltAwards(itemData)))) {
    sums.set(id, (sums.get(id) ?? 0) + num);
  }
  return [...sums].map(([IId, N]) => ({ IId, N }));
}

/** The lowest quality that the fighting pets wear in that piece's part; one that wears nothing there counts 0. */
function poorestWorn({ cfg_Item: { EquipPart } }: HeldItem): number {
  return Math.min(
    ...PetM.I.FgPet.map(({ Id }) => PetEqM.I.getEquipByPetIdAndPart(Id, EquipPart)?.cfg_Item.Quality ?? 0),
  );
}

/** The page that breaks spare pieces down. */
export class PetERs extends CmpBse {
  pick!: PickYield;
  /** By quality, from 1. */
  tgQualityChecks: Toggle[] = [];
  ndResolveButton!: Node;

  private petData: Pet2 | undefined;
  private readonly selectQualitys = new Set(PetEqM.I.getResolveQualitys());
  /** Ticking their quality does not pick these again. */
  private readonly unselected = new Set<string>();

  override onLoad(): void {
    this.pick.takeButton = this.ndResolveButton;
    this.pick.yieldOf = awardsOf;
    this.pick.onHold = (piece) => Views.InfPEq.Show(piece, ShowSrc.DuanZao);
    this.pick.onUnpick = ({ itemData }) => this.unselected.add(itemData.Id);
    this.pick.onChange = (picked) => {
      const isSuggested = picked.some((piece) => this.isSuggested(piece));
      RedDot.add1(this.ndResolveButton, null, !!this.petData?.B && isSuggested && !RDM.I.isRed(RId.Red_PetEquipWear));
    };
    for (const [at, check] of this.tgQualityChecks.entries()) check.isChecked = this.selectQualitys.has(at + 1);
    this.addEach([EId.On_Bag_Equip_Change, EId.On_S2CPetEquipSmelt], this.updateEquips);
  }

  override onEnable(): void {
    if (this.petData) this.updateEquips();
  }

  init(pet: Pet2): void {
    this.petData = pet;
    this.updateEquips();
  }

  onClickToggle(check: Toggle): void {
    const quality = this.tgQualityChecks.indexOf(check) + 1;
    if (check.isChecked === this.selectQualitys.has(quality)) return;
    const pieces = this.pick.items.filter(({ cfg_Item }) => cfg_Item.Quality === quality);
    const apply = () => {
      if (!this.isValid) return;
      if (check.isChecked) this.selectQualitys.add(quality);
      else this.selectQualitys.delete(quality);
      PetEqM.I.setResolveQualitys([...this.selectQualitys]);
      this.pick.change(
        pieces.filter(({ itemData }) => !check.isChecked || !this.unselected.has(itemData.Id)),
        check.isChecked,
      );
    };
    if (check.isChecked && pieces.some((piece) => this.isBetterEquip(piece))) this.askFirst(check, pieces, apply);
    else apply();
  }

  resolve(): void {
    if (this.pick.picked.length > 0) PetEqN.I.c_C2SPetEquipSmelt(this.pick.pickedIds);
    else MsgToast.Show('当前没有可分解装备');
  }

  /** The tick is set only by the confirmation, so every other way out of the box leaves it off. */
  private askFirst(check: Toggle, pieces: readonly HeldItem[], apply: () => void): void {
    check.isChecked = false;
    const func = () => {
      if (!this.isValid) return;
      this.selectQualitys.add(this.tgQualityChecks.indexOf(check) + 1);
      check.isChecked = true;
      apply();
    };
    const decline = () => this.isValid && this.pick.change(pieces, false);
    MsgBox.Ask('勾选品质装备优于上阵宠物已穿戴，是否确认分解？', func, { btnCancel: { func: decline } });
  }

  private isBetterEquip(piece: HeldItem): boolean {
    return !!this.petData?.B && piece.cfg_Item.Quality > poorestWorn(piece);
  }

  /** Poorer than all that the fighters wear there, and too poor for a suit. */
  private isRecommendResolve(piece: HeldItem): boolean {
    return !!this.petData?.B && piece.cfg_Item.Quality < Math.min(poorestWorn(piece), KEPT_QUALITY);
  }

  private isSuggested(piece: HeldItem): boolean {
    return this.selectQualitys.has(piece.cfg_Item.Quality) || this.isRecommendResolve(piece);
  }

  private updateEquips(): void {
    if (!this.node.active) return;
    this.pick.show(PetEqM.I.getCanResolveEquips(), (piece) => this.isSuggested(piece));
    this.pick.grid.node.active = this.pick.items.length > 0;
  }
}
