import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { LobyCt } from '#s/m/main/LobyCt';
import { ShopTab } from '../ids';
import { SecretMall } from '../SecretMall';
import { ShopM } from '../ShopM';
import { ShopN } from '../ShopN';
import type { MysShp } from './MysShp';
import type { Shop } from './Shop';

const ASK_AGAIN_MS = 1000;
const MALL_TABS = [ShopTab.jade, ShopTab.ingots, ShopTab.exchange];

/** The mall window: three malls and, while its activity runs, the mystery shop. */
export class ShopP extends WinBig {
  /** With an item, the page is scrolled to it. */
  static Show(tab: number = ShopTab.jade, mallType = 0): void {
    UIMgr.I.showWindowFrameBig<ShopP>({ prefabName: UI_PH.ShopP }, tab, mallType);
  }

  mall!: Shop;
  mystery!: MysShp;

  private _tabIndex: number = ShopTab.jade;
  private mallType = 0;

  /** The open types of a mall. */
  typesOf(tab: number): Row<'Cfg_ShopCityType_Data'>[] {
    const rows = ShopM.I.openMall.flatMap((id) => Config.I.Cfg_ShopCityType_Data[id] ?? []);
    return rows.filter(({ ShopId }) => ShopId === tab + 1);
  }

  override init([tab, mallType]: [number?, number?]): void {
    const badge = LobyCt.I?.ShopP.getChildByName('red');
    if (badge) badge.active = false;
    this.followMystery();
    this.addE(EId.On_ActivityTimeChange, this.followMystery);
    this.addE(EId.On_S2CGetShopMallTypeList, this.upTab);
    ShopN.I.cOpenM();
    this.changeTab(tab, [tab, mallType]);
  }

  upTab(): void {
    if (ShopM.I.openMall.length === 0) {
      this.after(ASK_AGAIN_MS, () => ShopN.I.cOpenM());
      return;
    }
    for (const tab of MALL_TABS) this.winframe.showTab(tab, this.typesOf(tab).length > 0);
    if (this._tabIndex !== ShopTab.mystery) this.showMall();
  }

  override changeTab(wanted: number = ShopTab.jade, args?: unknown): void {
    const isMystery = wanted === ShopTab.mystery && SecretMall.I.isOpen;
    this._tabIndex = isMystery || MALL_TABS.includes(wanted) ? wanted : ShopTab.jade;
    this.mallType = Array.isArray(args) ? Number(args[1]) || 0 : 0;
    this.mall.node.active = !isMystery;
    this.mystery.node.active = isMystery;
    if (isMystery) this.mystery.upUi(SecretMall.I);
    else this.showMall();
    super.changeTab(this._tabIndex);
  }

  /** It has a day off, which may begin while somebody looks at it. */
  private followMystery(): void {
    const { isOpen } = SecretMall.I;
    this.winframe.showTab(ShopTab.mystery, isOpen);
    if (!isOpen && this._tabIndex === ShopTab.mystery) this.changeTab();
  }

  private showMall(): void {
    this.mall.upUi(this.mallType, this._tabIndex, this.typesOf(this._tabIndex));
  }
}
