import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { Tool } from '#m/uts/Tool';
import { RULES } from '#s/m/kuaFu/ids';
import { HubPage } from '#s/m/kuaFu/v/HubPage';
import { CtyM } from '../CtyM';
import { CtyN } from '../CtyN';
import { CityState } from '../ids';
import { CWDeclare } from './CWDeclare';

/** The city war's page: the map of the cities. */
export class CtyWar extends HubPage {
  cities: Node[] = [];
  names: Label[] = [];
  declareTime!: Label;
  fightTime!: Label;

  override onLoad(): void {
    CtyN.I.g_cityWData();
    CtyN.I.s_ChooseItem();
  }

  override start(): void {
    this.declareTime.string = Config.I.Cfg_Config_CityWar.CWDeclareTime;
    this.fightTime.string = Config.I.Cfg_Config_CityWar.CWActiveTime;
    for (const [index, node] of this.cities.entries()) {
      const city = CtyM.I.gCityCfg(index + 1);
      this.names[index].string = city?.Name ?? '';
      if (city) CWDeclare.Show(node, city.Id);
      else Tool.I.log(`Cfg_CityWarMap 配置错误，找不到id:${index + 1}`);
    }
  }

  showRules(): void {
    Views.Resume.Show(Config.I.getMsgC(RULES.cityWar));
  }

  showRank(): void {
    Views.CWDfRk.Show();
  }

  showPrizes(): void {
    Views.CWRdPv.Show(Config.I.Cfg_CityWarLayer, '所有奖励均在当日活动活动后邮件形式发放');
  }

  enterSce(): void {
    const city = CtyM.I.curSceData?.CityData.findLast(
      ({ CityState: state, Familys }) =>
        state === CityState.fighting && Familys.some(({ FamilyId }) => FamilyId === RoleM.I.d.FamilyId),
    );
    if (!city) return;
    CtyM.I.CurrCity = city.CityId;
    CtyN.I.s_Join();
  }
}
