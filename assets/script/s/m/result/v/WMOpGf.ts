/*
 * Shows the chest dropped by a world map stage in a small framed window. `show` hands the chest to
 * the window manager, `onShow` looks up the stage's drop and fills the labels and the cell, and
 * `onConfirm` runs the caller's callback before closing.
 */
import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import type { BgItem } from '#s/com/item/BgItem';

export interface MapChest {
  stageId: number;
  worldMapName: string;
  /** How many chests. */
  dropNum: number;
  /** Runs on the confirmation, with `content` as `this`. */
  callFunc?(): void;
  content?: unknown;
}

/** The chest of a world map's stage. */
export class WMOpGf extends WinSm {
  static show(chest: MapChest): void {
    const size = { width: 700, height: 400 };
    const options = {
      prefabName: 'p/com/batRst/WMOpGf',
      title: '地图宝箱',
      size,
      btnType: MsgBoxBtnType.Close_Confirm,
    };
    UIMgr.I.showWindowFrameSmall<WMOpGf>(options, chest);
  }

  lbl_mapName!: Label;
  node_good!: Node;
  cell!: BgItem;
  lbl_name!: Label;
  lbl_num!: Label;

  private chest: MapChest | null = null;

  override onShow([chest]: [MapChest]): void {
    this.chest = chest;
    this.lbl_mapName.string = chest.worldMapName;
    // A stage missing from the table falls back to drop id 0. Only the first entry of the drop
    // list is shown.
    const drop = Config.I.getCfgDrop(Config.I.Cfg_Stage_Data[chest.stageId]?.DropId10 ?? 0).at(0);
    this.node_good.active = Boolean(drop);
    // Without a drop the item block stays hidden and only the map name is filled in.
    if (!drop) return;
    this.lbl_name.string = Config.I.GetCfgItem(drop.DropItemId)?.Name ?? '';
    this.lbl_num.string = `宝箱数量*${chest.dropNum}`;
    // The cell carries the count from the drop table, while the label above shows the number of
    // chests given by the caller.
    this.cell.fill({ IId: drop.DropItemId, N: drop.DropNum }, { needName: false, needLevel: false, jumpLink: false });
  }

  override onConfirm(): void {
    // The callback is optional and runs only on confirmation, so closing the window otherwise must
    // not be relied on to trigger it.
    this.chest?.callFunc?.call(this.chest.content);
    this.colse();
  }
}
