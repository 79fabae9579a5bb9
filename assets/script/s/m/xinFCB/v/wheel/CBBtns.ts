import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import { NowS } from '#m/uts/serverClock';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ensure } from '#s/m/bag/costs';
import { DrawType, drawsOf } from '../../ids';
import { RushM } from '../../RushM';
import { RushN } from '../../RushN';

const TAPS_APART_MS = 500;
const TYPES = [DrawType.one, DrawType.ten];

/** The two draw buttons of a rush's turntable, with their prices. */
export class CBBtns extends CmpBse {
  icons: Sprite[] = [];
  prices: Label[] = [];
  destroyCall: (() => void) | null = null;
  /** Takes the taps, on the page. */
  onDraw: ((type: DrawType) => void) | null = null;

  private actId = 0;
  private cost = { id: 0, num: 0 };
  private clsNode: Node | null = null;
  private readonly tappedAt: Partial<Record<DrawType, number>> = {};

  init(actId: number): this {
    this.actId = actId;
    this.cost = String2Item(RushM.I.getDBCfgData(actId)?.UnitPriceOfTurntable ?? '');
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change], this.uptUI);
    this.uptUI();
    return this;
  }

  setCloseNode(node: Node): void {
    this.clsNode = node;
  }

  override onDestroy(): void {
    this.destroyCall?.();
    this.destroyCall = null;
  }

  uptUI(): void {
    const { id, num } = this.cost;
    if (!id || !num) return;
    for (const [at, type] of TYPES.entries()) {
      setItemIcon(this.icons[at], id, true);
      this.prices[at].string = String(num * drawsOf(type));
      this.prices[at].node.color = RushM.I.getPayLabColor(id, num * drawsOf(type));
    }
  }

  /** Shows where the item comes from, if the player lacks it. */
  ensure(type: DrawType): boolean {
    const { id, num } = this.cost;
    return ensure({ id, num: num * drawsOf(type) }, showSources);
  }

  turnOnce(): void {
    this.tapped(DrawType.one);
  }

  turnTenTimes(): void {
    this.tapped(DrawType.ten);
  }

  private tapped(type: DrawType): void {
    if (this.onDraw) {
      this.onDraw(type);
      return;
    }
    const last = this.tappedAt[type] ?? 0;
    this.tappedAt[type] = NowS();
    if (NowS() - last < TAPS_APART_MS) return;
    if (this.ensure(type)) RushN.I.draw(this.actId, type);
    else this.clsNode?.destroy();
  }
}
