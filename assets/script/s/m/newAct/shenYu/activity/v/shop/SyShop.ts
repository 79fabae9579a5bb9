import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { MysShp } from '#s/m/shop/v/MysShp';
import { SHOPTYPE } from '../../../stages';
import { SYShpM } from '../../SYShpM';

/** The window of the domain's shop, and of the secret mall where it is asked for by itself. */
export class SyShop extends WinBig {
  static Show(type = SHOPTYPE.SHENYU): void {
    UIMgr.I.showWindowFrameBig<SyShop>({ prefabName: UI_PH.SyShop }, type);
  }

  page!: MysShp;

  override init([type = SHOPTYPE.SHENYU]: [type?: SHOPTYPE]): void {
    this.winframe.setTitle(type === SHOPTYPE.SHENMI ? '神秘商店' : '神域商店');
    this.page.upUi(SYShpM.I.shopOf(type));
  }
}
