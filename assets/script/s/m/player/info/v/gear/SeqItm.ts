import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import { GemM } from '#s/m/gem/GemM';
import { TaskKind, Treasure } from '#s/m/gem/ids';
import { openOnce } from '#s/m/gem/v/tips';
import { MarryM } from '#s/m/marry/MarryM';
import type { ItemData } from '#types/proto';
import { SpecialKind } from '../../ids';

const OF_ANOTHER_PLAYER = 3;
const treasureItem = (kind: Treasure) => () => GemM.I.getGemData(kind)?.NeedItemId;

/** The item that an empty slot shows in grey, and the tip of a filled one. */
const KINDS: Record<SpecialKind, { item(): number | undefined; open(userId: number, owner: RoleM): void }> = {
  [SpecialKind.amulet]: { item: treasureItem(Treasure.amulet), open: (id) => Views.GemTip.Show(TaskKind.amulet, id) },
  [SpecialKind.pixiu]: { item: treasureItem(Treasure.pixiu), open: (id) => Views.GemTip.Show(TaskKind.pixiu, id) },
  [SpecialKind.lamp]: {
    item: treasureItem(Treasure.lamp),
    open: (id) => openOnce('AlaTip', () => Views.AlaTip.Show(id)),
  },
  [SpecialKind.ring]: {
    item: () => MarryM.I.getRingGearInfo().at(-1)?.ItemId,
    open: (id, { d }) => Views.RigTip.Show(id, OF_ANOTHER_PLAYER, d),
  },
};

/** One of the viewed player's four special pieces. */
export class SeqItm extends CmpBse {
  iType = SpecialKind.amulet;
  iconSp!: Sprite;
  itemNd!: BgItem;
  nameLb!: Label;

  private _data?: ItemData;
  private _roleD?: RoleM;

  stData(piece: ItemData | undefined, owner: RoleM): void {
    const row = piece && Config.I.GetCfgItem(piece.IId);
    this._data = piece;
    this._roleD = owner;
    this.itemNd.fill(row && { IId: row.Id }, { ...BARE, needLink: false });
    showDarkRainBow(piece ? (row?.Name ?? '') : '未激活', this.nameLb, row?.Quality);
    this.iconSp.node.active = !piece;
    if (!piece) this.setGy(1);
  }

  setGy(state = 0): void {
    setItemIcon(this.iconSp, KINDS[this.iType].item() ?? 0);
    setState(this.iconSp, state);
  }

  onTap(): void {
    if (this._data && this._roleD) KINDS[this.iType].open(this._roleD.userID, this._roleD);
    else MsgToast.Show('该装备未激活');
  }
}
