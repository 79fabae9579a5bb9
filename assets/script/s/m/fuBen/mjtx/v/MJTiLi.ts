import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { BagM } from '#s/m/bag/BagM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { MJTXN } from '../MJTXN';

const settings = () => Config.I.Cfg_YJFB_Cfg_Data;
const pill = () => Number.parseInt(settings().YJFBPowerExchangeCostItemId, 10);

/** The divine power that exploring spends, and the pills that add to it. */
export class MJTiLi extends CmpBse {
  tPower!: Label;
  tAddPower!: Label;
  checkmark!: Node;

  override start(): void {
    this.tAddPower.string = `0点后神力恢复至${settings().YJFBPowerMax}点`;
    this.addE(EId.On_RoleAttr_Change, this.draw);
    this.draw();
  }

  addPower(): void {
    const question = `使用后将增加${settings().YJFBPowerExchangeAddPower}神力，是否使用${Config.I.GetCfgItemName(pill())}`;
    ViewBlock.usePower(pill(), question, () => MJTXN.I.cAddPower(), '_YJFB_TiLiDan__');
  }

  toggleAuto(): void {
    const use = RoleM.I.d.YJFBAutoUseJuShenDan === 1 ? 0 : 1;
    if (use && BagM.I.getNumByIId(pill()) < 1) MsgToast.ShowWithColor(`您没有${Config.I.GetCfgItemName(pill())}`);
    else MJTXN.I.cAutoUse(use, () => this.isValid && this.draw());
  }

  private draw(): void {
    this.tPower.string = `${RoleM.I.d.YJFBPower}/${settings().YJFBPowerMax}`;
    this.checkmark.active = RoleM.I.d.YJFBAutoUseJuShenDan === 1;
  }
}
