import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { canClick } from '#m/uts/callGuards';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { ActNtM } from '#s/m/actNte/ActNtM';
import { ActState } from '#s/m/actNte/kinds';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { YMBatN } from '#s/m/sect/yjym/YMBatN';

const KEYS = ['金钥匙', '银钥匙', '铜钥匙'];
const NOT_OPEN = 20_203;
const ENTER_SECONDS = 2;
const ASK_SECONDS = 5;

/** The demon gate's part of the park page: the keys held, its times, and the way in. */
export class GateArea extends CmpBse {
  keys: Label[] = [];
  yjymTime!: Label;

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.countKeys);
  }

  override onEnable(): void {
    this.countKeys();
    this.uptPerS();
  }

  override uptPerS(): void {
    const { StartTime = 0, EndTime = 0 } = YMBatM.I.YJYMBaseInfo ?? {};
    if (StartTime > Now()) this.yjymTime.string = `距离开启：${toDateFormat(StartTime, 'd天H时i分s秒')}`;
    else if (EndTime > Now()) this.yjymTime.string = `距离结束：${toDateFormat(EndTime, 'H时i分s秒')}`;
    else this.yjymTime.string = '妖门尚未开启';
  }

  private countKeys(): void {
    for (const [index, label] of this.keys.entries())
      label.string = `${KEYS[index]} ${YMBatM.I.getBoxKeyCount(index)} 把`;
  }

  showRules(): void {
    Views.YJYMSM.Show();
  }

  enter(): void {
    const gate = ActNtM.I.gYJYMActData();
    if (!RoleM.I.d.SectJob) {
      MsgToast.Show('尚未加入仙宗');
    } else if (gate?.state === ActState.On) {
      if (!canClick('YJYMEnter', ENTER_SECONDS)) YMBatM.I.sendEnterYJYM();
    } else {
      if (!gate && !canClick('YJYMClick', ASK_SECONDS)) YMBatN.I.c_C2SYJInfo();
      MsgToast.Show(Config.I.getMsgC(NOT_OPEN) || '异界妖门尚未开启');
    }
  }
}
