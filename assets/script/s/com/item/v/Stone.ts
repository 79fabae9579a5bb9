import { Label, Layout, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { showFlatName } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { itemIconPath } from '../itemIcon';

export interface StoneLine {
  name: string;
  quality?: number;
  attribute?: string;
  icon?: string;
  locked?: boolean;
}

const EMPTY_SOCKET = 'i/m/eqpDev/img_equip_baoshiwei';

/** A gem with its first attribute. */
export function gemLine({ Id, Name, Quality, AttrId }: ItemRow): StoneLine {
  const [first] = AttrModel.GetAttribute(AttrId).attrs;
  if (!first) console.warn('说好的配一条数据呢');
  return {
    name: Name,
    quality: Quality,
    attribute: first && `${first.name}+${first.showValue}`,
    icon: itemIconPath(Id, true),
  };
}

/** A section of an equipment popup: a list of gems. */
export class Stone extends CmpBse {
  /** Holds a row for each gem. */
  nAttr!: Node;

  sData(gemIds: readonly number[] | null | undefined): void {
    if (gemIds) showStones(this.nAttr, gemIds.flatMap((id) => Config.I.GetCfgItem(id) ?? []).map(gemLine), 'tAttr');
  }
}

/** `tinted` has the colour of the gem's quality: its name, or its attribute. */
export function showStones(list: Node, lines: readonly StoneLine[], tinted: 'tName' | 'tAttr' = 'tName'): void {
  list.active = lines.length > 0;
  showEach(list, lines, (row, { name, quality = 0, attribute = '', icon = EMPTY_SOCKET, locked = false }) => {
    for (const [part, text] of [
      ['tName', name],
      ['tAttr', attribute],
    ]) {
      const label = row.need(part, Label);
      if (part === tinted) showFlatName(text, label, quality);
      else label.string = text;
    }
    setSprite(row.need('iIcon', Sprite), icon);
    row.need('iLock').active = locked;
  });
  Layout.updateTree(list);
}
