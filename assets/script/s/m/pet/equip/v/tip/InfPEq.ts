/*
 * Opens a popup on one piece, whether held, worn by another player's pet or only previewed from a
 * forge. show() fills the heading, asks pieceSections for the four texts and settles which buttons
 * fit the source. The handlers then send requests through PetEqN or lead on to other views, using
 * the item that show() stored. The lock is redrawn separately by showLock, both at the end of
 * show() and whenever a lock changes.
 */
import { type Label, Layout, type Node, type RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { getRainBowStrQ, showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import type { BgItem } from '#s/com/item/BgItem';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import type { ItemData_C } from '#s/m/bag/BagM';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import type { ItemData } from '#types/proto';
import { PetM } from '../../../PetM';
import { PetEquipFn } from '../../ids';
import { PetEqM } from '../../PetEqM';
import { PetEqN } from '../../PetEqN';
import { showPiece } from '../com/pieceLooks';
import {
  additionText,
  baseText,
  effectSection,
  IDLE,
  type PieceExtras,
  type Section,
  suitSection,
} from './pieceSections';

const WITH_BUTTONS = [ShowSrc.Bag, ShowSrc.PetEquipList, ShowSrc.DuanZao];
const PREVIEW_GREEN = '#46ff69';

/**
 * A quality of 0 marks a section that is not active, so its title turns grey instead of taking the
 * quality's colours. No section gives '', which later hides its place.
 */
function sectionText(section: Section | undefined): string {
  if (!section) return '';
  const { title, quality, text } = section;
  return `${quality ? getRainBowStrQ(title, quality) : stringOutput(title, IDLE)}\n${text}`;
}

/**
 * The entries stand in the same order as the sections. A missing string stays '' through the map
 * instead of becoming an empty colour tag, so the section for additional attributes is hidden.
 */
const previewTexts = ({ string = '' }: PieceExtras) =>
  [
    '根据品质生成',
    string,
    '<color=#f16e31>橙品</c>装备概率附加，<color=#ff3e40>红品</c>装备必定附加',
    '<color=#ff3e40>红品</color>装备概率附加',
  ].map((text) => text && `<color=${PREVIEW_GREEN}>${text}</c>`);

/** The information popup of a piece of pet equipment. */
export class InfPEq extends ItemPopup {
  static Show(item: ItemData_C, src: ShowSrc = ShowSrc.Normall, extras: PieceExtras = {}): void {
    ItemPopup.open('p/com/pet/InfPEq', InfPEq, (popup) => popup.show(item, src, extras));
  }

  iBg!: Sprite;
  cell!: BgItem;
  tTitle!: Label;
  tPart!: Label;
  tFV!: Label;
  iFvType!: Node;
  iEquiped!: Node;
  /** Base attributes, additional attributes, suit and exclusive effect. Each hides its parent while it is empty. */
  sections: RichText[] = [];
  buttons!: Node;
  btnLock!: Node;
  btnUnLock!: Node;
  btnTakeOff!: Node;
  btnChange!: Node;
  btnForge!: Node;

  private item!: ItemData;

  show(record: ItemData_C, src: ShowSrc, extras: PieceExtras): void {
    const item = record.itemData;
    // A record without its config row is looked up by item id. If the item or the row is still
    // missing, nothing can be drawn and the popup removes itself.
    const row = record.cfg_Item ?? Config.I.GetCfgItem(item?.IId ?? 0);
    if (!item || !row) {
      this.node.destroy();
      return;
    }
    const model = PetEqM.I;
    this.itemData = record;
    this.item = item;
    // With RoleMD the piece belongs to another player, so it does not count as worn here even if
    // its PetId were found among one's own pets.
    const isWorn = !extras.RoleMD && !!PetM.I.gPById(item.PetId);
    const isPreview = src === ShowSrc.BuildPreView;
    showRainBowStr(model.getMakeName(item, row.Name), this.tTitle, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.tPart.string = `部位：${model.getPartName(row.EquipPart)}`;
    this.tFV.string = ConvertNum(model.getEquipFV(item, extras.RoleMD));
    this.iFvType.active = !isPreview;
    this.iEquiped.active = isWorn;

    const texts = isPreview
      ? previewTexts(extras)
      : [
          baseText(item, extras),
          additionText(item, extras),
          ...[suitSection(item, extras), effectSection(item, extras)].map(sectionText),
        ];
    // Texts and sections are matched by position, so the order of both must change together. The
    // parent is hidden rather than the text alone, so that its frame goes as well.
    for (const [at, section] of this.sections.entries()) {
      section.string = texts[at];
      if (section.node.parent) section.node.parent.active = texts[at] !== '';
    }

    // Must be set before showLock(), which reads buttons.active to decide whether the lock counts.
    this.buttons.active = WITH_BUTTONS.includes(src) && this.isHeld;
    this.btnTakeOff.active = this.btnChange.active = src === ShowSrc.Bag && isWorn;
    this.btnForge.active = src === ShowSrc.Bag;
    this.showLock();
    this.addE(EId.On_PetEquip_ChangeEquipLock, this.showLock);
  }

  on_lock_clicked(): void {
    PetEqN.I.c_C2SPetEquipLock(this.item.Id, true);
  }

  on_unlock_clicked(): void {
    PetEqN.I.c_C2SPetEquipLock(this.item.Id, false);
  }

  /**
   * The piece's own PetId tells whom to take it from. The button is shown only for a worn piece
   * opened from the bag.
   */
  on_xiexia_clicked(): void {
    PetEqN.I.c_C2SPetEquipTakeOff(this.item.PetId, this.item.Id);
    this.colse();
  }

  on_change_clicked(): void {
    PetEqM.I.showPetEReplace(this.item.PetId, PetEqM.I.formulas.partOf(this.item));
    this.colse();
  }

  /** To the piece's next star, once stars are open. */
  on_duanzao_clicked(): void {
    // Stored before the event and the link, so that the page they lead to can find which piece to
    // start with. The event also closes an open replacement list.
    PetEqM.I.LinkToItemId = this.item.Id;
    E.I.onE(EId.On_PetEquip_TipGoToDuanZao);
    this.colse();
    Link.I.To(OpenLmtM.isOpen(PetEquipFn.petStarUp) ? PetEquipFn.petStarUp : FuncType.PetDuanZao);
  }

  on_show_clicked(): void {
    this.showInChat(-200, PetEqM.I.getMakeName(this.item));
  }

  /**
   * Asks the model for the lock instead of reading the stored item, which may date from before the
   * change. Where the buttons are hidden the piece is drawn unlocked.
   */
  private showLock(): void {
    const isLocked = this.buttons.active && PetEqM.I.isEquipLock(this.item.Id);
    // Works on a copy, so the stored item keeps its own Lock.
    showPiece(this.cell, { ...this.item, Lock: Number(isLocked) }, { needLink: false });
    this.btnLock.active = !isLocked;
    this.btnUnLock.active = isLocked;
    // Showing the other lock button can change the size of the panel, so the layout is updated
    // after both are set.
    Layout.updateTree(this.panel);
  }
}
