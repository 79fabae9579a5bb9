import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ShowItems } from '#s/com/item/itemLists';
import { SYType } from '../YMConfig';

const RULES = 20_185;

/** The rules of the demon gate, with what it yields. */
export class YJYMSM extends CmpBse {
  static Show(type: SYType = SYType.YJYM): void {
    const callFunc = (node: Node) => node.need('', YJYMSM).upUi(type);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/yjym/YJYMSM', parent: GmMgr.I.topUI, callFunc });
  }

  lbl_Title!: Label;
  lbl_Help!: RichText;
  nde_reward!: Node;

  upUi(type: SYType): void {
    if (type !== SYType.YJYM) return;
    this.lbl_Title.string = '异界妖门玩法说明';
    this.lbl_Help.string = Config.I.getMsgC(RULES);
    ShowItems(this.nde_reward, String(Config.I.Cfg_Config_Sect_Data.CrossYJYMGetReward ?? ''));
  }
}
