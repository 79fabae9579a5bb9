import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { WAR_RULES } from '../ids';
import { SctM } from '../SctM';
import { SctN } from '../SctN';
import type { SctDec } from './SctDec';

/** The sect war's tab of the mountain window: the map of the cities. */
export class SctWar extends CmpBse {
  declareTime!: Label;
  fightTime!: Label;
  cities: SctDec[] = [];
  slots: Node[] = [];

  override onLoad(): void {
    SctM.I.LeaveState = null;
    this.declareTime.string = SctM.I.gSctWarCfg('SWDeclareTime');
    this.fightTime.string = SctM.I.gSctWarCfg('SWActiveTime');
    this.addE(EId.On_SectWarData, this.draw);
    this.addE(EId.On_SWGetCityPrize, () => SctN.I.s_SectWarD());
  }

  override onEnable(): void {
    SctN.I.s_SectWarD();
  }

  showRules(): void {
    Views.Resume.Show(Config.I.getMsgC(WAR_RULES));
  }

  showPrizes(): void {
    Views.CWRdPv.Show(Config.I.Cfg_SectWarLayer, '战斗胜利后可以在页面中手动领取奖励');
  }

  showScores(): void {
    Views.SctWSR.Show();
  }

  showLeaders(): void {
    Views.SctZha.Show();
  }

  private draw(): void {
    const rows = SctM.I.gSctWarMaps.toSorted((a, b) => a.Id - b.Id);
    for (const [at, cell] of this.cities.entries()) {
      this.slots[at].active = at in rows;
      if (at in rows) cell.init(rows[at]);
    }
  }
}
