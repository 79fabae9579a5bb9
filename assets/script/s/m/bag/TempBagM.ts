import type { Node, Vec2 } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { itemIconPath } from '#s/com/item/itemIcon';
import { EfcMgr } from '#s/uts/EfcMgr';
import type { ItemData, S2CWareHouseGetInfo } from '#types/proto';

const FLIGHT = { most: 12, rise: 160, rate: 0.4, fromPoint: 2 };

/** The warehouses in which the income of bosses, dungeons and hunts waits, as they were when last asked for. */
export class TempBagM extends ModBse {
  static get I(): TempBagM {
    return single(TempBagM);
  }

  private readonly contents: Keyed<readonly ItemData[]> = {};

  setItems({ WhId, Items }: S2CWareHouseGetInfo): void {
    this.contents[WhId] = Items;
  }

  cleanItems(whId: number): void {
    this.contents[whId] = [];
  }

  getItems(whId: number): readonly ItemData[] {
    return this.contents[whId] ?? [];
  }

  /** The items' icons rise from a point of the screen, one after the other. */
  addRwdAni(screenPoint: Vec2, items: readonly { IId: number }[], parent: Node): void {
    const spos = parent.toLocal(screenPoint);
    const target = { x: spos.x, y: spos.y + FLIGHT.rise };
    const paths = items.flatMap(({ IId }) => itemIconPath(IId) || []).slice(0, FLIGHT.most);
    for (const [at, path] of paths.entries()) {
      const fly = (icon: Node) => EfcMgr.I.moveTo(parent, icon, at, target, FLIGHT.rate, { t: FLIGHT.fromPoint, spos });
      ResMgr.I.getSpriteFrameNode(path, fly, parent);
    }
  }
}
