import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ShowItemArray } from '#s/com/item/itemLists';
import type { YJFXItem } from '#types/proto';
import { slideAcross } from './slideAcross';

const SHOWN_SECONDS = 4;

/** The banner of a prize that comes with a new stage. */
export class YjStat extends CmpBse {
  static Show(items: readonly YJFXItem[]): void {
    const callFunc = (node: Node) => node.need('', YjStat).setRwd(items);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/com/YjStat', parent: GmMgr.I.topUI, callFunc });
  }

  rwdUIP!: Node;
  aniNd!: Node;

  setRwd(items: readonly YJFXItem[]): void {
    ShowItemArray(this.rwdUIP, items, true, true);
    slideAcross(this.aniNd, SHOWN_SECONDS, () => this.node.destroy());
  }
}
