import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import { BgItem } from '#s/com/item/BgItem';
import { ShowItems } from '#s/com/item/itemLists';
import type { CostRow } from '#s/com/v/CostRow';
import { ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { THROWS, ThrowType } from '#s/m/newAct/small/kinds';
import type { S2CActYiJiTanBaoDice, S2CGetActYiJiTanBaoInfo } from '#types/proto';
import { FndTreN } from './FndTreN';

const STEP_MS = 120;

/** The page of the dice treasure hunt: a light walks round the board, and what it lands on waits to be taken. */
export class FndTre extends BaseActivity {
  grids: Node[] = [];
  pawn!: Node;
  points!: Label;
  cost!: CostRow;
  heldList!: List;
  empty!: Node;
  takeBtn!: Node;

  private price = '';
  private held: string[] = [];
  private gridCount = 0;
  private pos = 0;
  private isWalking = false;

  override onLoad(): void {
    this.addE(EId.On_S2CGetActYiJiTanBaoInfo, this.onInfo);
    this.addE(EId.On_S2CActYiJiTanBaoDice, this.onThrown);
    this.addE(EId.On_S2CActYiJiTanBaoGetAllPrize, ({ Tag, ActId }) => !Tag && ActId === this.actId && this.hold(''));
  }

  override Show(actId: number): void {
    super.Show(actId);
    FndTreN.I.gxbInfo(actId);
  }

  throwOnce(): void {
    this.cast(ThrowType.once);
  }

  throwFive(): void {
    this.cast(ThrowType.five);
  }

  takeAll(): void {
    if (!this.isWalking) FndTreN.I.gAGift(this.actId);
  }

  renderHeld(item: Node, index: number): void {
    const { id, num } = String2Item(this.held[index]);
    BgItem.of(item)?.fill({ IId: id, N: num }, { needName: false });
  }

  private cast(type: ThrowType): void {
    const { id, num } = String2Item(this.price);
    if (this.isWalking || !this.gridCount) return;
    if (ensure({ id, num: num * THROWS[type] }, showSources)) FndTreN.I.throw(this.actId, type);
  }

  private onInfo({ Tag, ActId, Grids, Pos, Held, Cost }: S2CGetActYiJiTanBaoInfo): void {
    if (Tag || ActId !== this.actId || this.isWalking) return;
    const { id, num } = String2Item(Cost);
    this.price = Cost;
    this.cost.setData(id, num);
    this.gridCount = Math.min(Grids.length, this.grids.length);
    for (const [index, grid] of this.grids.entries()) ShowItems(grid, Grids[index] ?? '');
    this.standOn(Pos);
    this.hold(Held);
  }

  private onThrown({ Tag, ActId, Points, Pos, Held }: S2CActYiJiTanBaoDice): void {
    if (Tag || ActId !== this.actId) return;
    this.points.string = `掷出 ${Points.join('、')} 点`;
    const walk = (steps: number) => {
      this.isWalking = steps > 0;
      this.standOn(this.isWalking ? (this.pos + 1) % this.gridCount : Pos);
      if (this.isWalking) this.after(STEP_MS, () => walk(steps - 1));
      else this.hold(Held);
    };
    walk(Points.reduce((sum, points) => sum + points, 0));
  }

  private standOn(pos: number): void {
    const grid = this.grids[pos];
    this.pos = pos;
    this.pawn.active = Boolean(grid);
    if (grid) this.pawn.setPosition(grid.x, grid.y);
  }

  private hold(items: string): void {
    this.held = items.split('|').filter(Boolean);
    this.heldList.numItems = this.held.length;
    this.takeBtn.active = this.held.length > 0;
    this.empty.active = !this.takeBtn.active;
  }
}
