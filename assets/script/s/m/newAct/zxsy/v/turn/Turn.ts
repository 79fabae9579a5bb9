import { instantiate, type Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import type { RewardEntry } from '#s/com/v/Reward1';
import { overFree, RunningLight } from '#s/com/v/RunningLight';
import { POOL_SHARE } from '#s/m/newAct/fndBao/kinds';
import type { XunBaoDrawn } from '#types/proto';
import { type WheelPrize, XYPTNd } from './XYPTNd';

interface Amount {
  ItemId: number;
  ItemNum: number;
}
type Drawn = Partial<XunBaoDrawn>;
type OnEnd = (won: RewardEntry[], highlights: readonly Node[]) => void;

const EMPTY_SLOTS = 16;
const REST_MS = 500;

/** A wheel of prizes: a light runs over its slots and stops on what the server has drawn. It asks for nothing itself. */
export class Turn extends CmpBse {
  /** Holds the slots, or with a radius those that are made from the template. */
  NodeList!: Node;
  slot!: Node;

  /** A draw is under way, from `startRun` until its end or a failed reply. */
  resetState = false;

  private actId = 0;
  private prizeList: readonly WheelPrize[] = [];
  private endCB: OnEnd = () => {};
  /** This spin shows its result at once. */
  private jumpAnim = false;
  private first = 0;
  private readonly light = new RunningLight(this);

  /** With a `radius` the slots stand on a circle, clockwise from the top; without one, where the layout has them. */
  setData(actId: number, prizes: readonly WheelPrize[], onEnd: OnEnd, radius = 0): void {
    this.actId = actId;
    this.endCB = onEnd;
    if (radius > 0) this.layOut(prizes.length || EMPTY_SLOTS, radius);
    this.light.marks = this.slots.map(({ sel }) => sel);
    this.setPrizeData(prizes);
  }

  setPrizeData(prizes: readonly WheelPrize[]): void {
    this.prizeList = prizes;
    for (const [index, slot] of this.slots.entries()) slot.setData(this.actId, prizes[index]);
  }

  /** Leads to the choice for the first slot that lacks one. False when all are filled. */
  chooseNext(): boolean {
    const empty = this.slots.find(({ choice }) => choice.active);
    empty?.choose();
    return empty !== undefined;
  }

  /** Call it just before the request. `isSkipped` is for a draw of many; the light starts on the first slot, or the first free one. */
  startRun(isSkipped = false, fromFree = false): void {
    const free = this.slots.findIndex(({ isWon }) => !isWon);
    this.resetState = true;
    this.jumpAnim = isSkipped;
    this.first = fromFree ? Math.max(free, 0) : 0;
    this.light.stopAt(this.first);
  }

  /** The slot is the one that shows what was won. */
  turnBack({ DrawPrize }: { DrawPrize?: readonly Drawn[] | null }): void {
    this.run(DrawPrize, (drawn) => this.getEndIdNew(drawn));
  }

  /** The reply names the slot by its `Pos`. */
  turnBackNew({ DrawPrize }: { DrawPrize?: readonly Drawn[] | null }): void {
    this.run(DrawPrize, (drawn) => this.getEndIdByPos(drawn));
  }

  /** The reply holds a single item. */
  lcTurnBack({ ItemNum }: { ItemNum?: Amount | null }): void {
    this.run(ItemNum && [{ Prize: ItemNum as XunBaoDrawn['Prize'] }], () => this.getEndId(ItemNum ? [ItemNum] : []));
  }

  // The slot of a prize, or -1

  getEndId(items: readonly Amount[]): number {
    return this.prizeList.findIndex((slot) => items.some((item) => isSame(slot, item)));
  }

  getEndIdNew(drawn: readonly Drawn[]): number {
    return this.prizeList.findIndex((slot) =>
      drawn.some(({ Prize, PrizeType, PrizeParam = 0 }) => {
        const isShare = PrizeType === POOL_SHARE && slot.PrizeType === POOL_SHARE && PrizeParam > 0;
        return (isShare && slot.PrizeParam === PrizeParam) || (Prize && isSame(slot, Prize));
      }),
    );
  }

  getEndIdByPos(drawn: readonly Drawn[]): number {
    return this.prizeList.findIndex((slot) => drawn.some(({ Pos }) => Pos === slot.Pos));
  }

  private get slots(): XYPTNd[] {
    return this.NodeList.children.flatMap((node) => node.getComponent(XYPTNd) ?? []);
  }

  private run(drawn: readonly Drawn[] | null | undefined, find: (drawn: readonly Drawn[]) => number): void {
    if (!drawn?.length) {
      this.finish();
      return;
    }
    const won = drawn.flatMap(({ Prize }) => (Prize ? { Itemid: Prize.ItemId, Itemnum: Prize.ItemNum } : []));
    const target = find(drawn);
    const end = () => {
      this.finish();
      this.endCB(won, this.light.marks);
    };
    if (this.jumpAnim || RoleM.I.d.XunBao_Jump || target < 0) {
      this.light.stopAt(target);
      end();
      return;
    }
    this.light.stopAt(this.first);
    const pace = overFree((index) => this.slots[index].isWon);
    this.light.run(target, () => this.after(REST_MS, end), pace);
  }

  private finish(): void {
    this.resetState = false;
    this.jumpAnim = false;
  }

  private layOut(count: number, radius: number): void {
    this.NodeList.clearChildren();
    for (let index = 0; index < count; index++) {
      const angle = Math.PI * (0.5 + (1 - 2 * index) / count);
      const node = instantiate(this.slot);
      node.active = true;
      this.NodeList.addChild(node, 0, `slot${index}`);
      node.setPosition(radius * Math.cos(angle), radius * Math.sin(angle));
    }
  }
}

const isSame = (one: Amount, other: Amount) => one.ItemId === other.ItemId && one.ItemNum === other.ItemNum;
