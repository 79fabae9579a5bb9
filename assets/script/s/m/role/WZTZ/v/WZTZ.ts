import { Label, type Node, Sprite } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { KingFn, KingTab } from '../ids';
import { WZTZM } from '../WZTZM';
import { WZTZN } from '../WZTZN';

/** `first` is the badge of suit 1; those of the others follow it. */
const PAGES = [
  { prefabName: 'p/m/role/wztz/WZSuit', opensWith: KingFn.suit, badge: RId.KingSuit_Equip, first: RId.KingSuit_Equip1 },
  { prefabName: 'p/m/role/wztz/WZMG', opensWith: KingFn.life, badge: RId.KingSuit_Life, first: RId.KingSuit_Life1 },
  { prefabName: 'p/m/role/wztz/WZZY', opensWith: KingFn.wing, badge: RId.KingSuit_Wing, first: RId.KingSuit_Wing1 },
  { prefabName: 'p/m/role/wztz/WZDaZ', opensWith: KingFn.suit, badge: RId.KingSuit_DaZao, first: RId.KingSuit_Equip1 },
];

/** The king suit window: the list of suits over the pages of suit, life grid and wing, and the forge. */
export class WZTZ extends PagedWindow {
  declare static readonly I: WZTZ | null;

  static Show(tab = KingTab.suit): void {
    if (!OpenLmtM.CalcLimit(KingFn.suit)) return;
    WZTZN.I.cGetData();
    UIMgr.I.showWindowFrameBig<WZTZ>({ prefabName: 'p/m/role/wztz/WZTZ', selectedIndex: tab }, tab);
  }

  suitList!: Node;
  /** Its first child is the template of a suit's entry. */
  layContent!: Node;

  curId = 1;

  protected readonly pages = PAGES;
  private tab = KingTab.suit;

  override init(opening: [tab?: KingTab]): void {
    this.addE(RoleM.I.getAttrEId('FeiShengId'), () => this.drawSuits());
    super.init(opening);
  }

  override changeTab(tab = KingTab.suit): void {
    this.tab = tab;
    super.changeTab(tab);
    this.suitList.active = tab !== KingTab.forge;
    this.drawSuits();
  }

  private choose(suit: number): void {
    if (suit === this.curId) return;
    this.curId = suit;
    this.drawSuits();
    E.I.onE(EId.On_WZTZ_Id_Change, suit);
  }

  private drawSuits(): void {
    const suits = rowsOf(Config.I.Cfg_King_Suit_Data);
    showEach(this.layContent, suits, (entry, { Id, Name }) => {
      entry.need('chosen').active = Id === this.curId;
      entry.need('lock').active = WZTZM.I.gLimit(Id) !== '';
      entry.need('Label', Label).string = Name;
      setSprite(entry.need('icon', Sprite), `i/m/role/wztz/icon_${Id}`);
      RedDot.Add(PAGES[this.tab].first + Id - 1, entry);
      setTap(entry, () => this.choose(Id));
    });
  }
}
