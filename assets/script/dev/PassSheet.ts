/*
 * Plays a 30-level pass on sample data, with the player standing at level 3. The page sets the
 * level count, and each level works out its own state from its index.
 */
import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { PassLevel } from '#s/com/v/PassLevel';
import { PassPage } from '#s/com/v/PassPage';

const LEVEL = 3;
const BIG_EVERY = 5;

/** One level of the sample pass. */
export class PassSheetLevel extends PassLevel {
  setData(index: number): void {
    // Indexes 0 to 2 are reached: 0 is already taken, 1 and 2 are due.
    const isReached = index < LEVEL;
    const prize = (items: string) => ({ items, isTaken: index === 0, isDue: index > 0 && isReached });
    this.show({
      name: `${index + 1}级`,
      isReached,
      isBought: true,
      free: prize(index % 2 ? '' : '2:100'),
      bought: prize(`1:${10 * (index + 1)}`),
    });
  }

  protected override claim(): void {
    MsgToast.Show('领取成功');
  }
}

/** A pass whose levels stand side by side. */
export class PassSheet extends PassPage {
  override start(): void {
    this.showExp(LEVEL, 40, 100);
    this.levels.numItems = 30;
    this.showBigPrize();
  }

  renderLevel(item: Node, index: number): void {
    item.need('', PassSheetLevel).setData(index);
  }

  protected override showBigPrize(): void {
    // Rounds up to the next multiple of five: a `rowAhead` of 4 gives 5, and 5 gives 10.
    const level = Math.ceil((this.rowAhead + 1) / BIG_EVERY) * BIG_EVERY;
    this.showBig(`${level}级可领`, `1:${10 * level}`);
  }
}
