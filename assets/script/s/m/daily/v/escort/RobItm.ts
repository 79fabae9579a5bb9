/*
 * Draws one robbery as a sentence, a verdict and a row of lost items. A single call of setD fills
 * the whole view and sets the visibility of its parts anew, so a row that is used again shows
 * nothing of its former record.
 */
import { Color, instantiate, type Label, type Node, type RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { inGreen } from '#m/uts/tints';
import type { Robbery } from '#types/proto';
import { ShenVM } from '../../ShenVM';
import { showAmount } from '../pages';
import { richName } from './looks';

const SAFE_BLESSING = 3;

/** A robbery during a finished escort, with what it cost. */
export class RobItm extends CmpBse {
  Des!: RichText;
  DYDes!: Label;
  MisNd!: Node;
  /** Its first child is the pattern of a loss. */
  MisCnt!: Node;
  des!: Label;

  setD(line: Robbery, blessing = 0): void {
    const { MisCnt: losses } = this;
    const wasRobbed = line.Y === 1;
    this.Des.string = `${inGreen(richName(line))}<color=#8d4a2c>抢夺了我的</c>${ShenVM.I.coloredName(line.ProId)}`;
    this.DYDes.string = wasRobbed ? '抵御失败' : '抵御成功';
    this.DYDes.node.color = Color.from(wasRobbed ? this.color_r : this.color_g);
    this.MisNd.active = wasRobbed && line.Prize.length > 0;
    losses.active = blessing !== SAFE_BLESSING;
    this.des.string = losses.active ? '损失' : '高级祈福无损失';
    // Loss nodes are only added, as clones of the first one, and the spare ones are hidden. With 2
    // nodes and 5 prizes three clones are made; a later record with 1 prize then hides four.
    while (losses.childrenCount < line.Prize.length) losses.addChild(instantiate(losses.children[0]));
    for (const [index, node] of losses.children.entries()) {
      const loss = line.Prize[index];
      node.active = Boolean(loss);
      if (loss) showAmount(node, { id: loss.ItemId, num: loss.ItemNum });
    }
  }
}
