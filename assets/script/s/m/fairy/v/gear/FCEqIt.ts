import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { gPName } from '#m/uts/gameTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ShowStoneInfo } from '#s/com/item/itemNeeds';
import { BagM } from '#s/m/bag/BagM';
import { EquipType } from '#s/m/bag/itemKinds';
import type { EquipData } from '#types/proto';
import { MergedPage } from '../../ids';

const { TXHT } = EquipFuncId;

export const partRecord = (part: number) => CEquipM.I.gPartEquip(part, TXHT);
export const stoneIn = (record: EquipData | undefined, socket: number) =>
  BagM.I.getItemDataById(CEquipM.I.gPartStone(record, socket) ?? '');

export function showWornPiece(part: number): void {
  const piece = BagM.I.gEquipedDataByIId(partRecord(part)?.ItemId ?? 0);
  if (piece) Views.InfEqTX.Show(piece);
}

/** One part of the merged fairy's equipment. What it shows and does depends on its page. */
export class FCEqIt extends CmpBse {
  cell!: BgItem;
  iIcon!: Sprite;
  nLock!: Node;
  tLevel!: Label;
  tName!: Label;
  layStone!: Node;
  nSelected!: Node;
  red!: Node;

  part = 0;

  private page = MergedPage.equipment;

  upUi(part: number, page: MergedPage): void {
    [this.part, this.page] = [part, page];
    const record = partRecord(part);
    const piece = Config.I.GetCfgItem(record?.ItemId ?? 0);
    this.cell.fill(piece && { IId: piece.Id }, { ...BARE, needLink: false });
    this.iIcon.node.active = !piece;
    setSprite(this.iIcon, `i/m/fairy/${part}`);
    showRainBowStr(piece?.Name || gPName(part, EquipType.Partner), this.tName, piece?.Quality ?? 1);
    this.nLock.active = !record;
    this.red.active = page === MergedPage.equipment && CEquipM.I.ownBetter(part, TXHT);
    this.tLevel.string = piece && record?.SL && page !== MergedPage.inlay ? `+${record.SL}` : '';
    this.layStone.active = !!piece && page !== MergedPage.strengthen;
    if (record) ShowStoneInfo(record, this.layStone);
  }

  onClick(): void {
    const model = CEquipM.I;
    const { part } = this;
    const record = partRecord(part);
    if (!record) {
      const limit = model.partLimit(part);
      if (limit) MsgToast.Show(`通关天仙幻境[${limit.Param1}-${limit.Param2}]解锁`);
    } else if (this.page !== MergedPage.equipment) {
      if (record.ItemId) E.I.onE(EId.On_EquipSelect, part);
      else MsgToast.Show('该部位未穿戴装备');
    } else if (record.ItemId) showWornPiece(part);
    else if (model.ownBetter(part, TXHT)) CEquipN.I.cWear(part, TXHT);
    else showSources(model.gPartItem(part, TXHT));
  }
}
