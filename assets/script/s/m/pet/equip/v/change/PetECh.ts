/*
 * Shows the current piece above a sorted list of pieces that could replace it, in one of two modes
 * that onShow settles through Src. When wearing, rows and dropCurrent send requests through
 * PetEqN, and the window redraws once the success event comes back. When choosing a piece to
 * raise, they raise local events instead, and a choice closes the window. show() rebuilds the list
 * around a current id, while draw() repaints what is already listed.
 */
import type { Label, Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { HeldItem } from '#s/m/bag/BagM';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { PetEqIndex } from '../../PetEqIndex';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import { PetECI } from '../com/PetECI';
import { showPartIcon, showPiece, showWearer } from '../com/pieceLooks';

/** With a quality it chooses the piece to raise; without, the piece for a pet's part. */
type Opening = [currentId: string, quality: number, star: number, petId?: string, part?: number];

/** The list from which a piece is chosen, under the present one. */
export class PetECh extends WinSm<WinFS1> {
  static Show(...opening: Opening): void {
    UIMgr.I.showWinFSmall1<PetECh>(
      { prefabName: 'p/m/pet/PetECh', title: opening[1] ? '选择装备' : '更换装备' },
      ...opening,
    );
  }

  cell!: BgItem;
  icon!: Sprite;
  block!: Node;
  pieceName!: Label;
  fight!: Label;
  effect!: Label;
  wearer!: PetHed;
  word!: Label;
  LabelNo!: Label;
  list!: List;
  SpriteNo!: Node;

  private PetId = '';
  private CurEquipId = '';
  private Quality = 0;
  private Star = 0;
  private Part = 1;
  private Src = ShowSrc.Normall;
  private Equips: HeldItem[] = [];

  /**
   * All fields are set before the first show(), which reads Src, Quality, Star and Part to pick
   * the pieces. An empty CurEquipId stands for an empty part.
   */
  override onShow([CurEquipId, Quality, Star, PetId = '', Part = 1]: Opening): void {
    const isWearing = !Quality && !Star;
    this.CurEquipId = CurEquipId;
    this.Quality = Quality;
    this.Star = Star;
    this.PetId = PetId;
    this.Part = Part;
    this.Src = isWearing ? ShowSrc.PetEquipList : ShowSrc.DuanZao;
    this.word.string = isWearing ? '卸下' : '取消';
    this.LabelNo.string = isWearing ? '请在列表内选择穿戴装备' : '请在列表内选择目标表装备';
    // Events of other pets are ignored. If the event brings no piece id, the current id becomes ''
    // and the upper half shows the empty part.
    const follow = (petId: string, pieceId = '') => petId === this.PetId && this.show(pieceId);
    this.addE(EId.On_PetEquip_TakeOffSuccess, follow);
    this.addE(EId.On_PetEquip_WearSuccess, follow);
    this.addEach([EId.On_PetEquip_ChooseEquip, EId.On_PetEquip_TipGoToDuanZao], () => this.colse());
    // A lock or bag change can alter which pieces belong in the list, so it is built again around
    // the same current piece. The attribute listener below only redraws, as the set of pieces
    // stays the same.
    this.addEach([EId.On_PetEquip_ChangeEquipLock, EId.On_Bag_Item_Change], () => this.show(this.CurEquipId));
    // Some of what a piece gives is a share of the role's own attributes.
    this.addE(EId.On_RoleAttr_Change, (changed) => 'FightValue' in changed && this.draw());
    this.show(CurEquipId);
  }

  render(item: Node, index: number): void {
    const row = item.need('', PetECI);
    // Replaces the row's own event with a direct request for this pet. In the choosing mode the
    // row keeps its event, On_PetEquip_ChooseEquip, which is also what closes this window.
    if (this.Src === ShowSrc.PetEquipList) row.onAct = (id) => PetEqN.I.c_C2SPetEquipWear(this.PetId, id);
    row.updateItem(this.Equips[index].itemData, this.CurEquipId, this.Src);
  }

  /**
   * When wearing, nothing changes here until the take-off success event calls show() with the new
   * state. When choosing, no request is involved, so the listeners are told and the list is
   * rebuilt at once; the dropped piece can then appear in it again.
   */
  dropCurrent(): void {
    if (this.Src === ShowSrc.PetEquipList) {
      PetEqN.I.c_C2SPetEquipTakeOff(this.PetId, this.CurEquipId);
      return;
    }
    E.I.onE(EId.On_PetEquip_ChooseTakeOff, this.CurEquipId);
    this.show('');
  }

  private show(currentId: string): void {
    const model = PetEqM.I;
    this.CurEquipId = currentId;
    const pieces =
      this.Src === ShowSrc.DuanZao
        ? model.getOwnEquipsByQualityStar(this.Quality, this.Star)
        : model.getOwnEquipsByQualityStar(this.Part);
    // The current piece is left out because it is already drawn above the list.
    this.Equips = model.sorted(pieces.filter(({ itemData }) => itemData.Id !== currentId));
    this.SpriteNo.active = this.Equips.length === 0;
    this.list.numItems = this.Equips.length;
    this.draw();
  }

  /** The rows keep their places under the finger. */
  private draw(): void {
    this.showCurrent(PetEqM.I.getEquipByOnlyItemId(this.CurEquipId));
    this.list.updateAll();
  }

  private showCurrent(piece: HeldItem | undefined): void {
    // Follows the part of the current piece. With no piece the former part is kept, so after a
    // take-off the empty picture and the list still belong to the same part.
    this.Part = piece?.cfg_Item.EquipPart ?? this.Part;
    this.block.active = !!piece;
    this.LabelNo.node.active = this.icon.node.active = !piece;
    showPartIcon(this.icon, this.Part);
    showPiece(this.cell, piece?.itemData, { src: this.Src, needLink: !!piece });
    // The lines below read the piece; without one, the block that was hidden above needs no new
    // texts.
    if (!piece) return;
    const { itemData, cfg_Item } = piece;
    const effect = PetEqIndex.I.getCfgEffect(itemData.PEEffectId, cfg_Item.Quality);
    showDarkRainBow(PetEqM.I.getMakeName(itemData), this.pieceName, cfg_Item.Quality);
    showWearer(this.wearer, itemData.PetId);
    this.fight.string = `战力 ${ConvertNum(PetEqM.I.getEquipFV(itemData))}`;
    this.effect.string = effect ? `专属：${effect.Name}` : '';
  }
}
