import { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RoleN } from '#s/m/role/RoleN';
import { ProtoId, type S2COwnerInfo } from '#types/proto';
import { LADDER, PInfoTab } from '../ids';
import { PInfoM } from '../PInfoM';
import type { PInfo } from './PInfo';

type Opening = [tab?: number, userId?: number, context?: string];

/** The layout of each tab's page, and how it gets the card's record. */
const TABS: Partial<Record<PInfoTab, [layout: string, hand?: (page: Node, user: S2COwnerInfo) => void]>> = {
  [PInfoTab.teams]: ['PTemInf', (page, user) => Views.PTemInf.of(page)?.stData(user)],
  [PInfoTab.gear]: ['PEqpPn'],
  [PInfoTab.pets]: ['PetOthP', (page, user) => Views.PetOthP.of(page)?.setData(user)],
  [PInfoTab.partners]: ['PPrtnr', (page, user) => Views.PPrtnr.of(page)?.setData(user)],
  [PInfoTab.beasts]: ['PGodPn', (page, user) => Views.PGodPn.of(page)?.setData(user)],
  [PInfoTab.comparison]: ['PEvlPn'],
};

/** The window of another player. It fetches the player's record and hands it to its pages. */
export class PInfUI extends WinBig {
  declare static readonly I: PInfUI | null;

  card!: PInfo;

  userId = 0;
  context = '';

  private tab = PInfoTab.card;
  private user: S2COwnerInfo | null = null;
  /** Only the page that shows is alive: several answer the same replies with a popup. */
  private holder?: Node;

  override init(opening: Opening): void {
    this.addE(EId.On_BShowOwnerInfo, this.showRecord);
    const refused = ({ Tag, UserId }: S2COwnerInfo) => Tag && UserId === this.userId && !this.user && this.colse();
    E.I.hear(ProtoId.S2COwnerInfo_ID, refused, this);
    this.changeTab(opening[0], opening);
  }

  override changeTab(tab = PInfoTab.card, [, userId, context = '']: Opening = []): void {
    if (!userId && tab === this.tab) return;
    this.tab = tab;
    if (userId) this.view(Number(userId), context);
    super.changeTab(tab);
    this.showPage();
  }

  private view(userId: number, context: string): void {
    this.userId = userId;
    this.context = context;
    this.user = null;
    this.winframe.showTab(PInfoTab.teams, context === LADDER);
    this.winframe.showTab(PInfoTab.comparison, userId !== RoleM.I.userID);
    PInfoM.view(userId);
    RoleN.I.C2SOtherInfo(userId);
  }

  private showRecord(record: S2COwnerInfo): void {
    if (record.UserId !== this.userId || this.user) return;
    this.user = record;
    PInfoM.I.setUser(record);
    this.card.node.active = true;
    if (this.context === 'shenyu2') this.card.stDataSY(record, this.context);
    else this.card.stData(record, this.context);
    this.showPage();
  }

  private showPage(): void {
    const { user } = this;
    const [layout, hand] = TABS[this.tab] ?? [];
    this.holder?.destroy();
    this.holder = undefined;
    this.card.node.active = Boolean(user && !layout);
    if (!user || !layout) return;
    this.holder = Object.assign(new Node('page'), { width: this.node.width, height: this.node.height });
    this.node.addChild(this.holder);
    UIMgr.I.createUi({
      prefabName: `p/m/player/info/${layout}`,
      parent: this.holder,
      callFunc: (page) => hand?.(page, user),
    });
  }
}
