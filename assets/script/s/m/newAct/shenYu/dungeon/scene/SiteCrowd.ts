import type { Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { dismiss } from '#m/map/units/Figures';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { randomNum } from '#m/uts/numbers';
import { Tool } from '#m/uts/Tool';
import { type J2CSZZoneOtherMove, Msg, type SZZonePlayer } from '#types/proto';
import { ShenYM } from '../../ShenYM';
import { SYConfig } from '../../SYConfig';
import { SYStage } from '../../stages';
import { SYFBM } from '../SYFBM';
import { doPlayerMove } from './doPlayerMove';

const FRIEND = '#46ff69';
const FOE = '#ff3e40';
const PERCENT = 0.01;
const LAST_FACING = 8;
const FIGURES_A_TURN = 3;

/** Where a figure stands. One that walks has neither site nor place. */
interface Stand {
  /** It stands for somebody whom only the server's count knows. */
  isRoboot: boolean;
  mySite: number | null;
  posIdx: number;
}

export type Added = 'added' | 'full' | 'known';

/**
 * The people on the dungeon's map. The server names those on the own site, and counts the others: there nameless
 * figures stand, besides whoever was seen walking there.
 */
export class SiteCrowd {
  mapAllVMPlayerIds: number[] = [];
  /** Nameless figures that wait, off the map, for their next place. */
  private role_objec_pool: AiaPly[] = [];
  readonly roboot_max_count = 50;
  /** The road, as "from_to", that a player walks. */
  private readonly move_player_site_ids = new Map<number, string>();
  private readonly stands = new Map<number, Stand>();
  private lastRoboot = 0;
  private readonly _plyActionQueues: (() => void)[] = [];
  private readonly _siteActionQueues = new Set<number>();

  /** @param settled a figure stands on its place, and may begin to fight */
  constructor(
    private readonly isWalking: () => boolean,
    private readonly settled: (figure: AiaPly) => void,
  ) {}

  siteOf = (figure: AiaPly): number | null => this.stands.get(figure.roleModel.userID)?.mySite ?? null;

  private getCharacter = (userId: number): AiaPly | null => MapMgr.I.getCharacter(userId);

  /** Some work at a time, so that a crowd does not stall a frame. */
  doFbActions(): void {
    for (const act of this._plyActionQueues.splice(0)) act();
    const [site] = this._siteActionQueues;
    if (site === undefined) return;
    this._siteActionQueues.delete(site);
    this.updateInSite(site);
  }

  /** The people of a site are to be seen to. */
  addSiteAction(site: number): void {
    this._siteActionQueues.add(site);
  }

  /** The dead do not walk: they stand at the start at once. */
  onOtherMoveResult(move: J2CSZZoneOtherMove, isDead: boolean): void {
    this._plyActionQueues.push(() => {
      if (!isDead) return this.doOtherMovePlayer(move);
      if (move.player) this.removeRoboot(move.player.UserId);
      this.doRecyclePlayer(move);
    });
  }

  removeAllPlayer(): void {
    for (const userId of [...this.mapAllVMPlayerIds]) this.removeCharacter(userId);
    for (const figure of this.role_objec_pool.splice(0)) dismiss(figure);
    this.stands.clear();
    this.move_player_site_ids.clear();
    this._plyActionQueues.length = 0;
    this._siteActionQueues.clear();
  }

  // Figures

  private addPlayer({ x: X, y: Y }: Vec2, player: SZZonePlayer, sect = ''): Added {
    const { UserId, Nick, AreaId, WorldName, MergeWorldName, LoginMergeAreaId } = player;
    const most = Config.I.Cfg_Map_Data[SYFBM.I.getMapId()]?.MaxPlayerNum ?? 0;
    const count = this.mapAllVMPlayerIds.length;
    if (count >= most) {
      Tool.I.log(`玩家超出上限[${UserId}]--${count}--${most}`);
      return 'full';
    }
    if (this.mapAllVMPlayerIds.includes(UserId)) {
      Tool.I.log(`玩家[${UserId}]已存在,重复添加`);
      return 'known';
    }
    const Sex = player.Sex || 1;
    const job = Config.I.Cfg_Job_Data[Sex - 1];
    if (!job) Tool.I.log(`添加玩家: ${UserId} roleid: ${Sex}`);
    const look = {
      UserId,
      Nick,
      Sex,
      WorldName,
      MergeWorldName,
      LoginMergeAreaId,
      LoginAreaId: AreaId,
      MapX: X,
      MapY: Y,
      SectName: sect,
      Shenyu_FBSkikId: job?.Sex || randomNum(1, 2),
    };
    const scale = (Config.I.Cfg_SY_Model_Data[Sex]?.Scale ?? 100) * PERCENT;
    E.I.onE(EId.On_AddPlayerToMap, new Msg.S2CPlayerEnterMap({ UserId, X, Y, ...toAttrLists(look) }), scale);
    this.mapAllVMPlayerIds.push(UserId);
    return 'added';
  }

  /** A nameless figure on a cell; null when there are too many. */
  private createRoboot(cell: Vec2): AiaPly | null {
    const pooled = this.role_objec_pool.shift();
    if (pooled) {
      const { userID } = pooled.roleModel;
      MapMgr.I.addCharacter(pooled);
      pooled.addToMap(cell.x, cell.y);
      this.mapAllVMPlayerIds.push(userID);
      this.stands.set(userID, { isRoboot: true, mySite: null, posIdx: -1 });
      return pooled;
    }
    if ([...this.stands.values()].filter(({ isRoboot }) => isRoboot).length >= this.roboot_max_count) return null;
    const UserId = this.getRobootRandomId();
    this.addPlayer(cell, new Msg.SZZonePlayer({ UserId, Hp: 1000, Sex: randomNum(1, 2) }));
    const figure = this.getCharacter(UserId);
    if (!figure) return null;
    this.stands.set(UserId, { isRoboot: true, mySite: null, posIdx: -1 });
    figure.hidePart = true;
    figure.plates.famName = '';
    return figure;
  }

  /** No real player has a negative id. */
  private getRobootRandomId = () => --this.lastRoboot;

  private createRobootByData(player: SZZonePlayer, cell: Vec2): AiaPly | null {
    const isInner = ShenYM.I.getSYStage() === SYStage.NY;
    const side = isInner ? ShenYM.I.getCampName(player.Camp) : player.XianzongName;
    const added = this.addPlayer(cell, player, side);
    const figure = this.getCharacter(player.UserId);
    if (!figure) return null;
    if (added === 'known') {
      this.clearRobootStiteInfo(figure);
      doResetMapPos(figure, cell);
    }
    this.stands.set(player.UserId, { isRoboot: false, mySite: null, posIdx: -1 });
    const color = SYFBM.I.isSameTeam(player) ? FRIEND : FOE;
    figure.plates.setNameColor(color);
    const { txtFam } = figure.plates;
    if (isInner && txtFam?.$Label) txtFam.$Label.string = side;
    if (txtFam) {
      txtFam.color = color;
      txtFam.active = side !== '';
    }
    return figure;
  }

  private clearRobootStiteInfo(figure: AiaPly): void {
    const { userID } = figure.roleModel;
    const stand = this.stands.get(userID);
    if (stand?.mySite) SYFBM.I.seats.removeSitePlyById(stand.mySite, userID);
    if (stand) stand.mySite = null;
  }

  /** Takes a figure off its site and the map. A nameless one is kept for later. */
  private removeRoboot(userId: number): void {
    const figure = this.getCharacter(userId);
    const isRoboot = this.stands.get(userId)?.isRoboot;
    if (figure) this.clearRobootStiteInfo(figure);
    if (!figure || !isRoboot) {
      this.removeCharacter(userId);
      return;
    }
    figure.walking.clearMoveState();
    MapMgr.I.players.removeCharacter(userId);
    this.forget(userId);
    this.role_objec_pool.push(figure);
  }

  private removeCharacter(userId: number): void {
    this.forget(userId);
    E.I.onE(EId.On_DelPlayerToMap, userId);
  }

  private forget(userId: number): void {
    this.stands.delete(userId);
    this.move_player_site_ids.delete(userId);
    this.mapAllVMPlayerIds = this.mapAllVMPlayerIds.filter((id) => id !== userId);
  }

  /** Onto a place of a site, where it looks about, or at the boss. */
  private seat(figure: AiaPly, site: number, posIdx: number): void {
    const { seats, sites } = SYFBM.I;
    const { userID } = figure.roleModel;
    const isRoboot = this.stands.get(userID)?.isRoboot ?? false;
    seats.addSitePly(site, userID, posIdx, isRoboot);
    this.stands.set(userID, { isRoboot, mySite: site, posIdx });
    const isAtBoss = site === sites.getBossSite();
    const facing = isAtBoss ? sites.getBossDir(figure.roleCellSerial) : randomNum(0, LAST_FACING);
    figure.playAction(ACTION_TYPE.STAND, facing);
    this.settled(figure);
  }

  // Sites

  /** Makes a site show as many as are there, though never more than it has places for. */
  updateInSite(site: number): void {
    const dungeon = SYFBM.I;
    const most = dungeon.sites.gMaxPlayer(site);
    if (site === dungeon.getMySite()) {
      if (!this.isWalking()) this.updateOwnSite(site, most);
      return;
    }
    const wanted = Math.min(dungeon.getPlayerInSiteCount(site), most);
    if (wanted !== dungeon.seats.getSitePlyCount(site)) this.refreshPlyInSite(site);
    while (dungeon.seats.getSitePlyCount(site) > wanted) this.delCurSitePly(site);
    this.fill(site, wanted, () => this.showAt(site, (cell) => this.createRoboot(cell)));
  }

  /** Here everybody has a name. */
  private updateOwnSite(site: number, most: number): void {
    const { seats } = SYFBM.I;
    const players = SYFBM.I.getCurPlayerAll().filter(({ UserId }) => UserId !== RoleM.I.userID);
    this.clearRoboot(site, players);
    this.refreshPlyInSite(site);
    const wanted = Math.min(players.length, most);
    while (seats.getSitePlyCount(site) > wanted) this.delCurSitePly(site);
    this.fill(site, wanted, () => {
      const next = this.getCanPlyInfo(players, site);
      return next !== undefined && this.showAt(site, (cell) => this.createRobootByData(next, cell));
    });
  }

  /** A few figures at a time; the rest come with the next turn of the site. */
  private fill(site: number, wanted: number, addOne: () => boolean): void {
    for (let added = 0; SYFBM.I.seats.getSitePlyCount(site) < wanted; added++) {
      if (added === FIGURES_A_TURN) this.addSiteAction(site);
      if (added === FIGURES_A_TURN || !addOne()) return;
    }
  }

  private getCanPlyInfo(players: readonly SZZonePlayer[], site: number): SZZonePlayer | undefined {
    return players.find(({ UserId }) => {
      const isAbout = this.getCharacter(UserId)?.walking.isMove;
      return !isAbout && !SYFBM.I.seats.getSitePlyByUid(site, UserId);
    });
  }

  private showAt(site: number, create: (cell: Vec2) => AiaPly | null): boolean {
    const { seats } = SYFBM.I;
    const wasFull = seats.isNoneRandomPosBySite(site);
    const place = seats.getRandomPosBySite(site);
    const figure = create(seats.getSitePosByIndex(site, place));
    if (figure) this.seat(figure, site, place);
    else if (!wasFull) seats.putbackRandomIdx(site, place);
    return figure !== null;
  }

  /** Seats anew all of those players who are on the map already, and takes everybody else off the site. */
  clearRoboot(site: number, players: readonly SZZonePlayer[]): number[] {
    const { seats } = SYFBM.I;
    const ids = new Set(players.map(({ UserId }) => UserId));
    seats.removeAllSitePlyByStie(site);
    return [...this.mapAllVMPlayerIds].filter((userId) => {
      const figure = this.getCharacter(userId);
      const stand = this.stands.get(userId);
      if (!figure || !stand || figure.walking.isMove) return false;
      if (!ids.has(userId)) {
        if (stand.mySite === site) this.removeRoboot(userId);
        return false;
      }
      if (stand.mySite === site) {
        seats.addSitePly(site, userId, stand.posIdx, stand.isRoboot);
        return true;
      }
      const place = seats.getRandomPosBySite(site);
      this.clearRobootStiteInfo(figure);
      doResetMapPos(figure, seats.getSitePosByIndex(site, place));
      this.seat(figure, site, place);
      return true;
    });
  }

  /** Whoever shares a place gets one of their own, or goes if there is none. */
  private refreshPlyInSite(site: number): void {
    const { seats } = SYFBM.I;
    const taken = seats.getSitePlyPosIdxs(site);
    const doubles = taken.filter((place, at) => taken.indexOf(place) !== at);
    if (doubles.length) seats.refreshRandomPos(site);
    for (const place of doubles) {
      const entry = seats.getSitePlyByPoxIdx(site, place);
      const figure = entry && this.getCharacter(entry.uid);
      if (!figure) continue;
      if (seats.isNoneRandomPosBySite(site)) {
        this.removeRoboot(entry.uid);
        continue;
      }
      seats.removeSitePlyById(site, entry.uid);
      const free = seats.getRandomPosBySite(site);
      doResetMapPos(figure, seats.getSitePosByIndex(site, free));
      this.seat(figure, site, free);
    }
  }

  /** Takes one figure off a site, a nameless one if there is any. */
  private delCurSitePly(site: number): void {
    const { seats } = SYFBM.I;
    const seated = seats.getSitePlys(site);
    const one = seated.find(({ uid, isRoboot }) => isRoboot || !this.getCharacter(uid)) ?? seated[0];
    if (!one) return;
    this.removeRoboot(one.uid);
    seats.removeSitePlyById(site, one.uid);
  }

  // Walks of others

  private doOtherMovePlayer(move: J2CSZZoneOtherMove): void {
    const { SrcSite, TargetSite, player } = move;
    if (!MapCfg.I.isEnterSYFBMap || !player) return;
    const { seats, sites } = SYFBM.I;
    const isNeighbour = sites.getFBGrid(SrcSite)?.getMoveTime(TargetSite) !== undefined;
    const figure = isNeighbour ? this.getMovePlayer(move) : null;
    if (!figure) {
      if (!isNeighbour) this.removeRoboot(player.UserId);
      this.doRecyclePlayer(move);
      return;
    }
    const wasFull = seats.isNoneRandomPosBySite(TargetSite);
    const place = seats.getRandomPosBySite(TargetSite);
    this.move_player_site_ids.set(player.UserId, roadOf(move));
    const remaining = Math.max(0, player.MovingEndTime - ShenYM.I.getSYServerTime());
    const cell = seats.getSitePosByIndex(TargetSite, place);
    doPlayerMove(cell, figure, remaining, () => this.doOtherMoveEnd(move, place, wasFull, figure));
  }

  /** The figure that walks: the player's own, or a new one in place of a nameless one. Too many on a road are not shown. */
  private getMovePlayer(move: J2CSZZoneOtherMove): AiaPly | null {
    const { SrcSite, player } = move;
    const { seats } = SYFBM.I;
    const walkers = [...this.move_player_site_ids.values()].filter((road) => road === roadOf(move));
    if (!player || walkers.length > SYConfig.MOVE_MAX) return null;
    let figure = seats.getSitePlyByUid(SrcSite, player.UserId) ? this.getCharacter(player.UserId) : null;
    if (!figure) {
      const first = seats.getSitePlys(SrcSite)[0];
      const place = first?.isRoboot ? first.posIdx : seats.getSitePosIdx(SrcSite);
      if (first?.isRoboot) this.removeRoboot(first.uid);
      if (place !== undefined) figure = this.createRobootByData(player, seats.getSitePosByIndex(SrcSite, place));
    }
    if (!figure || figure.walking.isMove) return null;
    this.clearRobootStiteInfo(figure);
    return figure;
  }

  private doOtherMoveEnd(move: J2CSZZoneOtherMove, place: number, wasFull: boolean, figure: AiaPly): void {
    const { TargetSite } = move;
    const { seats, sites } = SYFBM.I;
    this.move_player_site_ids.delete(figure.roleModel.userID);
    if (seats.getSitePlyCount(TargetSite) >= sites.gMaxPlayer(TargetSite)) {
      this.removeRoboot(figure.roleModel.userID);
    } else {
      const isTaken = seats.isUseRandomPosByIndex(TargetSite, place);
      const own =
        isTaken || (wasFull && !seats.isNoneRandomPosBySite(TargetSite)) ? seats.getRandomPosBySite(TargetSite) : place;
      if (own !== place) doResetMapPos(figure, seats.getSitePosByIndex(TargetSite, own));
      this.seat(figure, TargetSite, own);
    }
    this.doRecyclePlayer(move);
    const left = (move.player?.MovingEndTime ?? 0) - ShenYM.I.getSYServerTime();
    if (left > 0) Tool.I.log(`移动前后端有偏差 差值==${left}`);
  }

  /** Both ends of the road are counted again. */
  private doRecyclePlayer({ SrcSite, TargetSite }: J2CSZZoneOtherMove): void {
    for (const site of [SrcSite, TargetSite]) this.addSiteAction(site);
  }
}

const roadOf = ({ SrcSite, TargetSite }: J2CSZZoneOtherMove) => `${SrcSite}_${TargetSite}`;

/** Puts a figure on a cell at once. */
export function doResetMapPos(figure: AiaPly, { x, y }: Vec2): void {
  figure.walking.clearMoveState();
  figure.resetMapPos(x, y);
}
