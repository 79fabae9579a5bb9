import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getQualityName } from '#m/uts/colors';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { gStoneNeedQ, opensSocket } from '#s/com/equip/equipRows';
import { setItemIcon } from '#s/com/item/itemIcon';
import { partRecord, stoneIn } from './FCEqIt';

/** The least piece that opens the socket, such as "2星橙品". */
export function socketNeed(socket: number): string {
  const { Quality, Star } = gStoneNeedQ(socket);
  return `${Star > 0 ? `${Star}星` : ''}${getQualityName(Quality)}品`;
}

/** One socket of the chosen part. Its page takes the taps. */
export class FCInIt extends CmpBse {
  iIcon!: Sprite;
  nLock!: Node;
  nSelect!: Node;
  tLv!: Label;
  iBgName!: Node;
  tName!: Label;

  upUi(part = 1, socket = 1): void {
    const record = partRecord(part);
    const isOpen = opensSocket(Config.I.GetCfgItem(record?.ItemId ?? 0), socket);
    const stone = isOpen ? stoneIn(record, socket) : null;
    this.nLock.active = !isOpen;
    this.iIcon.node.active = isOpen;
    this.iBgName.active = !isOpen || !!stone;
    this.tLv.string = stone ? `Lv.${stone.itemData.Lev}` : '';
    if (stone) setItemIcon(this.iIcon, stone.cfg_Item.Id);
    else setSprite(this.iIcon, `i/m/fairy/wx_${socket}`);
    const { Name, Quality } = stone?.cfg_Item ?? { ...gStoneNeedQ(socket), Name: `${socketNeed(socket)}解锁` };
    showRainBowStr(Name, this.tName, Quality);
  }

  onStone(isSelected: boolean): void {
    this.nSelect.active = isSelected;
  }
}
