import type { Node } from '#engine';
import type { CombBox } from '#m/cmp/CombBox';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { S2CZsAllRank, S2CZsGiveStar, ZSFinalRank, ZSFinalRankName } from '#types/proto';
import { sessionTitle } from '../season';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';
import { ZSCRIt } from './ZSCRIt';
import type { ZSHero } from './ZSHero';

const PLACES = 32;

const emptyPlace = (_: unknown, at: number): ZSFinalRank => ({
  UserId: 0,
  Attr: null,
  Rank: at + 1,
  Fans: 0,
  RegionId: 0,
  Session: 0,
  SessionName: '',
  Round: 0,
});

/** The hall of a zone's champions, season by season. */
export class ZSCPRK extends WinBig {
  static Show(zone = 0): void {
    UIMgr.I.showWindowFrameBig<ZSCPRK>({ prefabName: 'p/m/newAct/zszz/ZSCPRk' }, zone);
  }

  heroes: ZSHero[] = [];
  sv!: List;
  namelist!: CombBox;

  private curZq = 0;
  private curSession = 1;
  private sessionData: readonly ZSFinalRankName[] = [];
  private rankArr: ZSFinalRank[] = [];

  override init([zone]: [zone?: number]): void {
    this.curZq = zone || ZszzM.I.curRegionId;
    this.addE(EId.On_AllRankInfo, this.updateUI);
    this.addE(EId.On_GiveStar, this.onLiked);
    this.addE(EId.On_AllSession, this.starNameL);
    this.addE(EId.On_SubClose, this.colse);
    this.addE(EId.On_Comb_Info, this.pickSession);
    this.addE(RoleM.I.getAttrEId('ZhuShenGiveStar'), this.drawBadges);
    this.starNameL();
    ZszzN.I.sendAllSession();
  }

  /** Asked for again, for another zone. The window's only tab names none. */
  override changeTab(zone = 0): void {
    if (!zone) return;
    this.curZq = zone;
    this.starNameL();
  }

  renderRow(row: Node, index: number): void {
    row.need('', ZSCRIt).updateUI(this.rankArr[index]);
  }

  like1(): void {
    this.like(1);
  }

  like2(): void {
    this.like(2);
  }

  like3(): void {
    this.like(3);
  }

  /** Shows the newest season that is over. */
  private starNameL(): void {
    const info = ZszzM.I.getStateInfo();
    const known = ZszzM.I.gsessionData;
    this.sessionData = known.length || !info ? known : [{ Session: info.Session, SessionName: info.SessionName }];
    this.namelist.initList(this.sessionData.map((season) => ({ Title: sessionTitle(season), Quity: 0 })));
    const newest = ZszzM.I.gNewestSession;
    this.namelist.lblChange(
      Math.max(
        0,
        this.sessionData.findIndex(({ Session }) => Session === newest),
      ),
    );
    this.showSession(newest);
  }

  private pickSession(): void {
    const season = this.sessionData[this.namelist.getIndex()];
    if (season && season.Session !== this.curSession) this.showSession(season.Session);
  }

  private showSession(session: number): void {
    this.curSession = session;
    this.draw([]);
    ZszzN.I.sendAllRankInfo(session, this.curZq);
  }

  private updateUI({ Session, RegionId, Rank }: S2CZsAllRank): void {
    if (Session === this.curSession && RegionId === this.curZq) this.draw(Rank);
  }

  private draw(places: readonly ZSFinalRank[]): void {
    const held = [...places].sort((a, b) => a.Rank - b.Rank);
    const all = Array.from({ length: PLACES }, emptyPlace).map((empty, at) => held[at] ?? empty);
    for (const [at, hero] of this.heroes.entries()) hero.show(all[at]);
    this.rankArr = all.slice(this.heroes.length);
    this.sv.numItems = this.rankArr.length;
  }

  private like(place: number): void {
    if (this.curSession !== ZszzM.I.gNewestSession) return;
    if (RoleM.I.d.ZhuShenGiveStar > 0) MsgToast.Show('今日点赞次数已用完');
    else ZszzN.I.sendGiveStar(this.curZq, place);
  }

  private onLiked({ Rank }: S2CZsGiveStar): void {
    this.heroes[Rank - 1]?.liked();
    ZszzM.I.checkMainRed();
  }

  private drawBadges(): void {
    for (const hero of this.heroes) hero.drawBadge(this.curSession);
  }
}
