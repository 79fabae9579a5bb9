import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { HSN } from '../huanshou/HSN';
import { RahiFn, RahiTab } from '../ids';
import { RahiN } from '../RahiN';

/** `sub` is the page's own tab, `id` the alien beast or the plate. */
type Opening = [tab?: number, sub?: number, id?: number];

const FOREST_TRIAL = 14520;
const PAGES = [
  { prefabName: 'p/m/rahi/Rahi', opensWith: FuncType.YIShow, badge: RId.Rahi_Tab },
  { prefabName: 'p/m/rahi/RahChp', opensWith: FuncType.YIShow, badge: RId.Rahi_MP_Tab },
  { prefabName: 'p/m/rahi/huanShou/HSMain', opensWith: RahiFn.illusion, badge: RId.HS_MainPan_Tab },
  { prefabName: 'p/m/rahi/huanShou/HSDan', opensWith: RahiFn.eggs, badge: RId.HS_EGGSub_Tab },
  { prefabName: 'p/m/rahi/huanShou/HSTuJan', opensWith: RahiFn.codex, badge: RId.HS_TuJian_Tab },
];

/** The window of the alien beasts, their name plates and the illusion beasts. */
export class RahiMn extends PagedWindow<Opening> {
  declare static readonly I: RahiMn | null;

  static Show(...[tab = RahiTab.beast, sub = 0, id = 0]: Opening): void {
    if (!OpenLmtM.CalcLimit(FuncType.YIShowLevel)) return;
    RahiN.I.cGetData();
    HSN.I.s_hsData();
    UIMgr.I.showWindowFrameBig<RahiMn>({ prefabName: 'p/m/rahi/RahiMn', showSui: true }, tab, sub, id);
  }

  /** What a page is to begin with. */
  static wishFor(tab: RahiTab): { sub: number; id: number } {
    const [, sub = 0, id = 0] = RahiMn.I?.wishes.get(tab) ?? [];
    return { sub, id };
  }

  curTab: number = RahiTab.beast;

  protected readonly pages = PAGES;
  private readonly wishes = new Map<number, Opening>();

  override init(opening: Opening): void {
    this.addE(EId.On_LinkTo, ({ Cfg }) => Cfg?.FuncId === FOREST_TRIAL && this.colse());
    super.init(opening);
  }

  override changeTab(wanted = 0, opening?: Opening): void {
    if (opening) this.wishes.set(wanted, opening);
    this.curTab = wanted in PAGES && this.checkBtnClick(wanted) ? wanted : RahiTab.beast;
    super.changeTab(this.curTab);
    if (this.curTab >= RahiTab.codex) this.srl2Bn(this.curTab);
    E.I.onE(EId.On_Hero_Tab_Change, this.curTab);
  }
}
