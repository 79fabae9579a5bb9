import { Layout, type Node, type ScrollView } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { HeroM } from '../HeroM';
import { HeroBadge, HeroTab } from '../ids';
import { HroCIt } from './HroCIt';

type Opening = [tab?: number, heroId?: number, saintSkinId?: number];

const PAGES = ['HroPag', 'HroLvl', 'HroGrd', 'HroStr', 'HroSnt', 'HroEqp'];

/** The hero window: the cards of all heroes, over the pages that work on the chosen one. */
export class HeroMn extends PagedWindow<Opening> {
  declare static readonly I: HeroMn | null;

  /** The hero whom the window shows; 0 while it is closed. */
  static get viewed(): number {
    return HeroMn.I?.curHeroId ?? 0;
  }

  static get viewedBond(): number {
    return HeroM.I.gBond(HeroMn.viewed)?.BondId ?? 0;
  }

  static Show(...[tab = HeroTab.hero, heroId = 0, saintSkinId = 0]: Opening): void {
    UIMgr.I.showWindowFrameBig<HeroMn>({ prefabName: 'p/m/hero/HeroMn' }, tab, heroId, saintSkinId);
  }

  cards!: Node;
  teamList!: ScrollView;
  teams!: Node;
  team!: Node;

  curHeroId = 0;
  curTab: number = HeroTab.hero;
  /** The skin with which the saint page is to begin; 0 for that of the viewed hero. */
  saintSkinId = 0;

  protected readonly pages = PAGES.map((name, tab) => ({
    prefabName: `p/m/hero/${name}`,
    opensWith: tab === HeroTab.saint ? FuncType.HeroSknExt : FuncType.Hero,
    badge: HeroBadge.Hero_Tab + tab,
  }));

  override init(opening: Opening): void {
    showCopies(this.teams, this.team, rowsOf(Config.I.Cfg_HeroBond), (entry, { BondId }) => {
      entry.name = `team${BondId}`;
      entry.need('', HroCIt).setData(BondId);
    });
    super.init(opening);
  }

  override changeTab(wanted = 0, opening?: Opening): void {
    if (opening) this.take(opening);
    const isRefused = wanted === HeroTab.equipment && !HeroM.I.gHero(this.curHeroId);
    if (isRefused) MsgToast.Show('当前英雄未激活');
    this.curTab = isRefused || !(wanted in this.pages) ? HeroTab.hero : wanted;
    this.cards.active = this.curTab !== HeroTab.saint;
    super.changeTab(this.curTab);
    if (this.curTab >= HeroTab.saint) this.srl2Bn(this.curTab);
    E.I.onE(EId.On_Hero_Tab_Change, this.curTab);
  }

  override checkBtnClick(tab: number): boolean {
    if (tab !== HeroTab.equipment || HeroM.I.gHero(this.curHeroId)) return super.checkBtnClick(tab);
    MsgToast.Show('当前英雄未激活');
    return false;
  }

  private take([, heroId = 0, saintSkinId = 0]: Opening): void {
    this.curHeroId = HeroM.I.gHeroCfg(heroId) ? heroId : this.curHeroId || HeroM.I.gFirstHero();
    this.saintSkinId = saintSkinId;
    const bonds = rowsOf(Config.I.Cfg_HeroBond);
    const at = bonds.findIndex(({ BondId }) => BondId === HeroM.I.gBond(this.curHeroId)?.BondId);
    Layout.updateTree(this.teams);
    this.teamList.scrollToPercentHorizontal(Math.max(0, at) / Math.max(1, bonds.length - 1));
    E.I.onE(EId.On_Hero_Id_Change, this.curHeroId);
  }
}
