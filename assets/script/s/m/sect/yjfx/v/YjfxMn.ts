import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import { SceQut } from '#s/com/SceQut';
import { ActNtN } from '#s/m/actNte/ActNtN';
import { MthPan } from '../../montan/v/MthPan';
import { RACE_MAP } from '../ids';
import { YJFXM } from '../YJFXM';
import { YJFXN } from '../YJFXN';
import { showRaceRules } from './raceRules';
import { YjRank } from './YjRank';

/** The sword race's tab of the mountain window. */
export class YjfxMn extends WinBig {
  rewards!: Node;
  signUpTime!: Label;
  raceTime!: Label;

  private actId = 0;

  override onLoad(): void {
    this.actId = YJFXM.I.getActId();
    const row = Config.I.Cfg_Active_Data[this.actId];
    const { MatchStartTime, ShowReward } = Config.I.Cfg_Config_YJFX;
    if (row) {
      const week = YJFXM.I.getWeek(this.actId);
      this.signUpTime.string = `${week} ${row.StartTime}-${MatchStartTime}`;
      this.raceTime.string = `${week} ${MatchStartTime}-${row.EndTime}`;
    }
    const prizes = RewardM.I.gReward(ShowReward);
    if (prizes) ShowItems(this.rewards, prizes);
  }

  /** The mountain window asks its pages for this. */
  enter(): void {}

  showRules(): void {
    showRaceRules(this.actId);
  }

  showRanking(): void {
    YjRank.show();
  }

  go(): void {
    if (Views.Yjfx.I) MthPan.I?.colse();
    else if (!ActNtN.I.isRunning(this.actId)) MsgToast.Show('活动未开启');
    else if (!RoleM.I.d.SectId) MsgToast.Show('请先加入仙宗');
    else if (!isKeptByFight('战斗中,请稍后')) SceQut.Show(RACE_MAP, () => YJFXN.I.enter());
  }
}
