import { act, type Label, type Node, type Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';

const GREAT = 10;
const AWAY = 720;
const SLIDE = 0.06;
const ROLL = 0.2;
const STAY = 0.8;

/** The banner of a multiplied prize: it flies in, counts up and flies on. */
export class ZSRSRwd extends CmpBse {
  static show(itemId: number, count: number, multiplier: number, picture: string, done: () => void): void {
    UIMgr.I.showPrefab('p/m/newAct/zscs/ZSRSRwd', GmMgr.I.topUI, (node) =>
      node.need('', ZSRSRwd).play(itemId, count, multiplier, picture, done),
    );
  }

  band!: Node;
  loot!: Sprite;
  praise!: Label;
  prize!: BgItem;
  itemNumLab!: Label;
  mulLab!: Label;

  private relNum = 0;
  private isRolling = true;

  override update(): void {
    if (this.isRolling) this.itemNumLab.string = `x${Math.floor(this.relNum * (0.5 + 1.5 * Math.random()))}`;
  }

  private play(IId: number, count: number, multiplier: number, picture: string, done: () => void): void {
    this.relNum = count;
    this.praise.string = multiplier < GREAT ? '太棒了' : '赚翻了';
    this.mulLab.string = `${multiplier}倍`;
    this.prize.fill({ IId }, { needName: false });
    if (picture) setSprite(this.loot, picture);
    const settle = () => {
      this.isRolling = false;
      this.itemNumLab.string = `x${count}`;
    };
    const leave = () => {
      done();
      this.colse();
    };
    this.band.x = AWAY;
    this.band.runAction(
      act.sequence(
        act.moveTo(SLIDE, 0, 0),
        act.wait(ROLL),
        act.call(settle),
        act.wait(STAY),
        act.moveTo(SLIDE, -AWAY, 0),
        act.call(leave),
      ),
    );
  }
}
