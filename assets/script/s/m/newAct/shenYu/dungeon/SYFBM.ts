import { MapCfg } from '#m/cfg/MapCfg';
import { MapID } from '#m/cfg/mapKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showLayer } from '#m/ui/mapCover';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { dateFormat2, getDateToMs } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import type {
  J2CSZZoneEnter,
  J2CSZZoneNotice,
  J2CSZZoneOtherMove,
  J2CSZZoneSelf,
  S2CNotice,
  SZShow,
  SZZoneCount,
  SZZonePlayer,
} from '#types/proto';
import { ShenYM } from '../ShenYM';
import { FB_MOVE_STATE, SYConfig } from '../SYConfig';
import { SYFBStage, SYStage } from '../stages';
import { DamageRanks } from './DamageRanks';
import { DungeonBoss } from './DungeonBoss';
import { DungeonSites } from './DungeonSites';
import type { FBGrid, Point } from './FBGrid';
import type { SYNotType } from './kinds';
import { SiteSeats } from './SiteSeats';
import { SYFBN } from './SYFBN';

export interface SYFBNotice {
  type: SYNotType;
  id: number;
  /** The words of a notice about a player's victories. */
  content: readonly string[];
  plyInfo: SZShow | null;
  /** Whom a boss's notice is about. */
  name: string;
}

/** How a boss's ranking ended for the own side. */
export interface SYBossOvrInfo {
  type: SYStage;
  MyNum: number;
  FirstTotalNum: number;
  /** 0 without a place. */
  MyRank: number;
  /** The boss was the dungeon's last. */
  isOvr: boolean;
}

const OUTER = [SYFBStage.GQ_PREPARE, SYFBStage.GQ];
const INNER = [SYFBStage.TG_PREPARE, SYFBStage.TG];
/** Seconds of a walk whose end the server has not told. */
const USUAL_WALK = 5;

/** The dungeon bosses of the domain: who is where on the map, the boss, and the player's own fight. */
export class SYFBM extends ModBse {
  static get I(): SYFBM {
    return single(SYFBM);
  }

  /** A lost connection has left the player in the dungeon: as soon as the domain is there, the way leads back. */
  private isAwaited = false;

  override init(): void {
    this.addE(EId.On_SYMap_EnterCompleted, this.goBack);
    this.addE(EId.On_SY_ReloginSuccess, () => ShenYM.I.isSYFB && this.enterFB());
  }

  private goBack(): void {
    if (this.isAwaited && !ShenYM.I.isSYFB) this.enterFB();
    this.isAwaited = false;
  }

  readonly sites = new DungeonSites();
  readonly seats = new SiteSeats(this.sites);
  readonly boss = new DungeonBoss(this.sites);
  readonly ranks = new DamageRanks();

  MySite = 0;
  /** All times are the domain's seconds; 0 is over. */
  DieEndTime = 0;
  MoveEndTime = 0;
  MovingEndTime = 0;
  AttackEndTime = 0;
  ZoneEndTime = 0;
  MyHp = 0;
  private maxHp = 0;
  my_score = 0;
  online_count = 0;
  enter_flag = false;
  auto_attack_boss = true;
  /** When the boss will throw everybody off its site. */
  rageTime = 0;
  /** What the own last blow has done to the boss. */
  private lastDamage = 0;

  /** Everybody who stands on the own site, and those of them who are of another side. */
  curSiteAllPlayers: SZZonePlayer[] = [];
  atkPlayers: SZZonePlayer[] = [];
  private readonly site_player_counts = new Map<number, number>();
  private _SYNotliceQueues: SYFBNotice[] = [];
  private move_state = FB_MOVE_STATE.Normall;

  // Into the dungeon and out

  enterFB(_stage?: SYFBStage): void {
    SYFBN.I.c_C2JSZZoneEnter();
  }

  /** The server has taken the player in, or back after a lost connection. */
  entered({ Site, MaxHp, ZoneEndTime }: J2CSZZoneEnter): void {
    this.isAwaited = false;
    const isBack = MapCfg.I.isEnterSYFBMap;
    if (!isBack) {
      this.clearLastVisit();
      this.sites.initFbGrid();
      this.enter_flag = true;
      ShenYM.I.isSYFB = true;
    }
    this.maxHp = MaxHp;
    this.ZoneEndTime = ZoneEndTime;
    this.MySite = Site;
    E.I.onE(EId.On_SYFB_EndTimeChange);
    if (!isBack) E.I.onE(EId.On_SYFB_Enter, this.sites.getSiteRoundCell(Site));
  }

  private clearLastVisit(): void {
    this.clearData();
    this.ranks.clear();
    this.boss.clear();
    this._SYNotliceQueues = [];
    this.curSiteAllPlayers = [];
    this.atkPlayers = [];
  }

  /** The lobby's way out, which the player has confirmed. */
  sureExitFB(): void {
    SYFBN.I.c_C2JSZZoneLeave(() => this.exitFB());
  }

  /** @param leavesDomain nobody goes back to the domain's map */
  exitFB(leavesDomain = false): void {
    if (!MapCfg.I.isEnterSYFBMap) return;
    E.I.onE(EId.On_SYFB_Exit, leavesDomain);
    this.clearData();
    ShenYM.I.isSYFB = false;
    this.setOtherActive(true);
    if (!leavesDomain) this.setSyMapActive(true);
    this.move_state = FB_MOVE_STATE.Normall;
  }

  clearData(): void {
    this.sites.clear();
    this.seats.clear();
    this.site_player_counts.clear();
    this.MySite = this.DieEndTime = this.MoveEndTime = this.MovingEndTime = this.AttackEndTime = 0;
    this.ZoneEndTime = this.rageTime = this.MyHp = this.my_score = this.online_count = 0;
    this.boss.boss_ocuppy = null;
    this.auto_attack_boss = true;
    this.enter_flag = false;
  }

  /** The domain's views, or in their place the ordinary map's layer, on which the dungeon lies. */
  setOtherActive(isShown: boolean): void {
    showLayer(GmMgr.I.map, !isShown);
    GmMgr.I.mapSY.active = isShown;
    if (!isShown) this.setSyMapActive(false);
  }

  /** The domain's own map is taken down, or built anew. */
  setSyMapActive(isShown: boolean): void {
    const layer = GmMgr.I.mapSY;
    const map = layer.getChildByName('SYMap');
    if (!isShown && map) {
      E.I.onE(EId.On_SYMap_OnDestroy);
      map.clearChildren();
      map.destroy();
    }
    if (!isShown || map) return;
    UIMgr.I.createUi({
      prefabName: UI_PH.SyMap,
      parent: layer,
      callFunc: (node) => {
        node.name = 'SYMap';
        E.I.onE(EId.On_SYMap_ResLoadSuccess);
      },
    });
  }

  private get isOuter(): boolean {
    return ShenYM.I.getSYStage() !== SYStage.NY;
  }

  getMapId = () => (this.isOuter ? MapID.ShenYuGQ : MapID.ShenYuTG);
  getFbName = () => (ShenYM.I.isOuterStage ? '关隘' : '云顶天宫');

  // The own role

  setSelf(self: J2CSZZoneSelf): void {
    if (!this.enter_flag) {
      this.isAwaited = true;
      return;
    }
    if (self.Site !== this.MySite) this.curSiteAllPlayers = this.atkPlayers = [];
    this.MySite = self.Site;
    this.MovingEndTime = self.MovingEndTime;
    if (self.ScoreAdd) E.I.onE(EId.On_SYFB_MyScoreChangeADD, self.ScoreType, self.ScoreAdd);
    const changes = [
      ['MyHp', self.Hp, EId.On_SYFB_MyHpChange],
      ['my_score', self.Score, EId.On_SYFB_MyScoreChange],
      ['AttackEndTime', self.AttackEndTime, EId.On_SYFB_AttackTimeChange],
      ['MoveEndTime', self.MoveEndTime, EId.ON_SYFB_UpdateMoveTime],
      ['DieEndTime', self.DieEndTime, EId.On_SYFB_ReviveTimeChange],
    ] as const;
    const told = changes.filter(([field, value]) => this[field] !== value);
    for (const [field, value] of told) this[field] = value;
    for (const [, , event] of told) E.I.onE(event);
  }

  getMySite = () => this.MySite;
  getMyFBGrid = (): FBGrid | undefined => this.sites.getFBGrid(this.MySite);
  isOnBossSite = () => this.MySite > 0 && this.MySite === this.sites.getBossSite();
  getMaxHp = () => this.maxHp;
  getMoveCD = () => USUAL_WALK;
  getAutoAttackBoss = () => this.auto_attack_boss;
  setAutoAttackBoss(isOn: boolean): void {
    this.auto_attack_boss = isOn;
  }
  setRoleMoveState(state: FB_MOVE_STATE): void {
    if (state === this.move_state) return;
    this.move_state = state;
    E.I.onE(EId.On_SYFB_MOVESTATE_Change, state);
  }

  /** The troops are being refilled. */
  isRefilling = () => this.DieEndTime > ShenYM.I.getSYServerTime();

  setLastDamage(damage: number): void {
    this.lastDamage = damage;
  }

  /** A number to float over the boss: of the own last blow, or of somebody else's. */
  getAtk(isOwn: boolean): number {
    const typical = this.boss.getBossMaxHp() / 1000;
    return isOwn && this.lastDamage ? this.lastDamage : Math.ceil(typical * (0.5 + Math.random()));
  }

  // People

  /** Whoever still walks is not there yet. */
  setPlayers(players: readonly SZZonePlayer[]): void {
    const now = ShenYM.I.getSYServerTime();
    this.curSiteAllPlayers = players.filter(({ MovingEndTime }) => MovingEndTime <= now);
    this.atkPlayers = this.curSiteAllPlayers.filter((player) => !this.isSameTeam(player));
    E.I.onE(EId.On_SYFB_PlayersChange);
    E.I.onE(EId.On_SYFB_PlayersChange2);
  }

  otherPlayerMove(move: J2CSZZoneOtherMove): void {
    if (move.player && this.isOwn(move.player.UserId)) return;
    if (move.SrcSite === this.MySite) {
      const others = (players: SZZonePlayer[]) => players.filter(({ UserId }) => UserId !== move.player?.UserId);
      this.atkPlayers = others(this.atkPlayers);
      this.curSiteAllPlayers = others(this.curSiteAllPlayers);
      E.I.onE(EId.On_SYFB_PlayersChange);
    }
    E.I.onE(EId.On_SYFB_OtherMoveResult, move, move.DieEndTime > ShenYM.I.getSYServerTime());
  }

  setPlayerHp(userId: number, hp: number): void {
    if (userId === 0) this.boss.boss_hp = hp;
    const player = this.curSiteAllPlayers.find(({ UserId }) => UserId === userId);
    if (!player) return;
    player.Hp = hp;
    E.I.onE(EId.On_SYFB_PlayerHpChange, userId);
  }

  isSameTeam = ({ AreaId, Camp }: SZZonePlayer): boolean =>
    this.isOuter ? AreaId === RoleM.I.d.LoginAreaId : Camp === ShenYM.I.getCampId();
  isOwn = (userId: number): boolean => userId === RoleM.I.d.UserId;
  getAtkPlayerLength = () => this.atkPlayers.length;
  getCurPlayerAll = (): readonly SZZonePlayer[] => this.curSiteAllPlayers;

  /** Asks how many stand on each site. */
  sendPlayerInSiteNumber(_isFirst = false): void {
    SYFBN.I.c_C2JSZZoneCounts();
  }

  setSiteCounts(counts: readonly SZZoneCount[], online: number): void {
    this.site_player_counts.clear();
    for (const { Site, Count } of counts) this.site_player_counts.set(Site, Count);
    if (online !== this.online_count) {
      this.online_count = online;
      E.I.onE(EId.On_SYFB_OnlineCountChange);
    }
    E.I.onE(EId.On_SYFB_SiteChange);
  }

  getPlayerInSiteCount = (site: number): number => this.site_player_counts.get(site) ?? 0;
  clearPlayerInSite(site: number): void {
    this.site_player_counts.delete(site);
  }

  // Notices

  setSYNotlice(kind: SYNotType.ply, notice: J2CSZZoneNotice): void;
  setSYNotlice(kind: SYNotType.boss, notice: S2CNotice): void;
  setSYNotlice(kind: SYNotType, notice: J2CSZZoneNotice | S2CNotice): void {
    if ('NoticeId' in notice) this._SYNotliceQueues.push(playerNotice(kind, notice));
    else this._SYNotliceQueues.unshift(bossNotice(kind, notice));
    E.I.onE(EId.On_SYFB_UPDATA_NOT);
  }

  /** The next to show is the first. */
  getSYNotliceQueues = () => this._SYNotliceQueues;

  // Words and ways from outside

  /** Somebody's place that was shared in the chat. */
  goToGridByTl(cell: Point, target: SYFBStage): void {
    const stage = ShenYM.I.getSYFBStage();
    const isSame = [OUTER, INNER].some((open) => open.includes(target) && open.includes(stage));
    if (!ShenYM.I.isSYFB) MsgToast.ShowWithColor(`请先进入${this.getFbName()}`);
    else if (isSame) E.I.onE(EId.On_SYFB_MoveToGridPos, cell);
    else MsgToast.ShowWithColor(stage === SYFBStage.Normall ? '未开启' : `${this.getFbName()}已结束`);
  }

  /** From the season's opening to that time, in Beijing. */
  getFBOpenTimeDesc(time: string): string {
    const ms = getDateToMs(time);
    const days = Math.floor((ms - ShenYM.I.times.getSyStartTimeMs()) / (DAY * 1000));
    const [hour, minute] = dateFormat2(ms, 'H:i').split(':').map(Number);
    return `${days > 0 ? `活动开启第${days + 1}天` : ''}${hour}点${minute ? `${minute}分` : ''}才可攻占`;
  }

  /** How the dungeon ended that the player comes from. */
  showBossOver(): void {
    Views.SYFBBossOvr.Show(this.getBossOverInfo());
  }

  showSYAtSt(): void {
    Views.SYAtSt.Show(ShenYM.I.getSYStage() as SYStage);
  }

  getBossOverInfo(): SYBossOvrInfo {
    const place = this.ranks.ownPlace();
    return {
      type: ShenYM.I.getSYStage() as SYStage,
      MyNum: this.ranks.getDamageInfoByRank(place)?.Damage ?? 0,
      FirstTotalNum: this.ranks.getDamageInfoByRank(0)?.Damage ?? 0,
      MyRank: place + 1,
      isOvr: this.boss.isLast(),
    };
  }
}

function playerNotice(type: SYNotType, { NoticeId, parameters, show }: J2CSZZoneNotice): SYFBNotice {
  const [first = '', ...rest] = parameters;
  const side = NoticeId === SYConfig.TG_NOTICE_ID ? ShenYM.I.getCampName(Number(first)) : first;
  return { type, id: NoticeId, content: [side, ...rest], plyInfo: show, name: '' };
}

function bossNotice(type: SYNotType, { Id, P }: S2CNotice): SYFBNotice {
  const words = { [SYConfig.GQBOSS_NOTICE_ID]: 2, [SYConfig.TGBOSS_NOTICE_ID]: 1 }[Id] ?? 0;
  return { type, id: Id, content: [], plyInfo: null, name: P.slice(0, words).join('') };
}
