import type { Node, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinMi } from '#m/ui/WinMi';
import { inGreen } from '#m/uts/tints';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TimeDw } from '#s/com/TimeDw';
import { HarmRank_TYPE } from '#s/m/newAct/com/kinds';
import type { RankPlaces } from './RankPlaces';

/** The damage ranking of an activity. */
export class HarmRank extends WinMi {
  static Show(title: string, actId: number, type = HarmRank_TYPE.Normall): void {
    UIMgr.I.showWindowFrameMiddle<HarmRank>({ prefabName: 'p/m/newAct/com/rank/HarmRank', title }, actId, type);
  }

  places!: RankPlaces;
  timeRow!: Node;
  TimeLayout!: TimeDw;
  RichDesc2!: RichText;

  private actId = 0;

  override onShow([actId = 0, type = HarmRank_TYPE.Normall]: [number?, HarmRank_TYPE?]): void {
    this.actId = actId;
    const isTimed = type === HarmRank_TYPE.DamageRank;
    this.places.show(actId, isTimed ? { Desc: '伤害:', Tip: '伤害达到:' } : undefined, false);
    this.RichDesc2.string = isTimed ? '奖励通过邮件发放' : `伤害排行榜每天${inGreen('24点')}重置`;
    this.timeRow.active = isTimed;
    if (isTimed) ActComM.I.setEndTime(this.TimeLayout, this.actId);
  }

  showTimes(): void {
    Views.ActTmTip.Show(this.actId);
  }
}
