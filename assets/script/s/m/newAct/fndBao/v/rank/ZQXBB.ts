import type { Label } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { RankPlaces } from '#s/m/newAct/com/v/rank/RankPlaces';
import { XBRK_TYPE } from '../../kinds';

const VALUES = {
  [XBRK_TYPE.XunBao]: '寻宝积分',
  [XBRK_TYPE.Normall]: '积分',
  [XBRK_TYPE.DuoBao]: '夺宝积分',
  [XBRK_TYPE.DqdCamp1]: '阵营积分',
  [XBRK_TYPE.DqdCamp2]: '阵营积分',
};

/** The rank board that hunts open from their page. */
export class ZQXBB extends WinSm<WinFS1> {
  /** `isOwnCamp` counts for the boards of camps, which only their members climb. */
  static Show(title: string, rankActId: number, kind = XBRK_TYPE.XunBao, isOwnCamp = true): void {
    const prefabName = 'p/m/newAct/fndBao/zqxb/ZQXBB';
    UIMgr.I.showWinFSmall1<ZQXBB>({ prefabName, title }, rankActId, kind, isOwnCamp);
  }

  places!: RankPlaces;
  note!: Label;

  override onShow([rankActId, kind, isOwnCamp]: [number, XBRK_TYPE, boolean]): void {
    const name = VALUES[kind] ?? VALUES[XBRK_TYPE.XunBao];
    this.places.show(rankActId, { Desc: `${name}:`, Tip: `需${name}:` });
    this.note.string = isOwnCamp ? '活动结束后，奖励通过邮件发放' : '你不属于该阵营，无法参与本榜排名';
  }
}
