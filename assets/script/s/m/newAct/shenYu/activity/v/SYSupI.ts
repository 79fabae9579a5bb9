import { Color, type Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagInf } from '#s/m/bag/BagInf';
import { RedDot } from '#s/m/redDot/RedDot';
import type { SZActTask } from '#types/proto';
import { SYRGIndex } from '../../SYRGIndex';
import { SYActN } from '../SYActN';

const PICTURES = 'i/m/newAct/shenYu/';
const TODAY = '#e17d42';
const OTHER_DAY = '#ffffff';

/** One day of the season's sign-in. */
export class SYSupI extends CmpBse {
  bgSprite!: Sprite;
  dayLabel!: Label;
  iconSprite!: Sprite;
  countLabel!: Label;
  statusLabel!: Label;
  maskNode!: Node;
  band!: Node;

  data!: SZActTask;
  canSignup = false;
  awardItem = { IId: 0, N: 0 };

  setData(task: SZActTask): void {
    this.data = task;
    const { TargetCount = 0, GroupPrize = 0 } = Config.I.Cfg_SY_ActTask[task.ActId]?.[task.TaskId] ?? {};
    const isToday = TargetCount === task.Count;
    setSprite(this.bgSprite, PICTURES + (isToday ? 'bg_qiandao2' : 'bg_qiandao'));
    this.dayLabel.string = `登录${TargetCount}天`;
    this.dayLabel.node.color = Color.from(isToday ? TODAY : OTHER_DAY);
    this.showState(TargetCount);

    const { id, num } = String2Item(SYRGIndex.I.itemsOf(GroupPrize).split('|')[0]);
    this.awardItem = { IId: id, N: num };
    setItemIcon(this.iconSprite, id);
    this.countLabel.string = `x${num}`;
  }

  press(): void {
    if (this.canSignup) SYActN.I.c_C2JSZGetActTaskPrize(this.data.TaskId);
    else BagInf.Show(this.awardItem);
  }

  private showState(target: number): void {
    const { State, Count } = this.data;
    const [text, color] = State
      ? ['已签到', '#b868a8']
      : target <= Count
        ? ['立即签到', '#a04632']
        : target === Count + 1
          ? ['明天可领', '#d96a4d']
          : ['暂不可领', '#b868a8'];
    this.canSignup = !State && target <= Count;
    this.maskNode.active = State > 0;
    this.statusLabel.string = text;
    this.statusLabel.node.color = Color.from(color);
    RedDot.add1(this.band, { x: 85, y: 13 }, this.canSignup);
  }
}
