import type { TiledMapAsset } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import {
  type J2CSZBlocks,
  type J2CSZBuilding,
  type J2CSZMap,
  type J2CSZOneBlock,
  Msg,
  type S2CEnterShenYu,
  type SZBuild,
  type SZMapPlayer,
  type SZOccupy,
  type SZShow,
} from '#types/proto';
import { BlockRecords } from './BlockRecords';
import { CampBeast } from './CampBeast';
import type { GridInfo } from './GridInfo';
import { gSettleTime, isGrass } from './gridTypes';
import { blockOf, cellOf, type MapCell } from './main/domainMap';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import type { GridType } from './SYConfig';
import { GuideTag } from './SYConfig';
import type { SYStage } from './stages';

const MAPS = 'i/m/newAct/shenYu/map/';
const GUIDE_MAP = { file: 'shenyuguide', centre: { x: 11, y: 11 }, start: { x: 11, y: 14 } };
const SEARCH_REACH = 9;
const ROW = blockOf({ x: 0, y: 1 });
/** Along a row, then above and below it. */
const DIRECTIONS = [-1, 1, -ROW, -ROW - 1, -ROW + 1, ROW, ROW - 1, ROW + 1];
const BESIDE = [
  { x: -1, y: 0 },
  { x: 1, y: 0 },
  { x: 0, y: -1 },
  { x: 0, y: 1 },
];

/** The period of an altar that the view does not know, in seconds. */
const USUAL_PERIOD = 60;

/** A building as the client keeps it. */
type BuildRecord = SZBuild & { partner_type?: number };

/** The live view of the domain's map. */
export interface DomainMapView {
  /** `isPlaying` once the guides are through. */
  readonly begin: { readonly isPlaying: boolean };
  getGridInfo(block: number): GridInfo | undefined;
}

/** The domain's map: who holds which cell, what stands there, and who. */
export class SyMapM extends ModBse {
  static get I(): SyMapM {
    return single(SyMapM);
  }

  /** Set by the view while it lives. */
  static SYMap: DomainMapView | null = null;

  readonly beast = new CampBeast();

  private readonly occupied = new BlockRecords<SZOccupy>();
  private readonly buildings = new BlockRecords<BuildRecord>();
  private readonly camps = new Map<number, number>();
  private readonly mine = new Set<number>();
  private readonly blockByType = new Map<GridType, number>();
  private readonly players = new Map<number, SZMapPlayer>();
  private readonly playerAt = new Map<number, number>();
  private readonly shows = new Map<number, SZShow>();
  private readonly tmx = new Map<string, TiledMapAsset>();
  private size = { width: 0, height: 0 };
  private tile = { width: 0, height: 0 };
  private file = '';
  private own = { last: 0, current: 0 };
  private centre = 0;
  private lastAward = 0;
  private summary: J2CSZMap | null = null;
  private heldAltars = 0;
  private run = { block: -1, until: 0 };
  private afterFight: { lost?: () => void; won?: () => void } = {};

  // Entering and leaving

  setMapInfo({ Block, Time, Term, State, ZoneState, BuildingNumber }: S2CEnterShenYu): void {
    this.own = { last: this.own.current || Block, current: Block };
    this.centre = Block;
    this.updateLastAwardTime(Time || ShenYM.I.getSYServerTime());
    const scene = this.getGodSceneConfig(Term, State);
    if (this.file !== scene?.ResId) this.forgetCells();
    this.file = scene?.ResId ?? '';
    this.setHeldAltars(BuildingNumber);
    this.beast.updateSSBossCamp(State, ZoneState);
  }

  /** The fixed map of the first visit, on which nothing is the server's. */
  setGuideMapInfo(): void {
    const domain = ShenYM.I;
    this.updateGuideLastAwardTime();
    this.centre = blockOf(GUIDE_MAP.centre);
    const variant = this.getGodSceneConfig(domain.getTermId(), domain.getNewSyStage())?.ResId2;
    this.file = variant ? `${GUIDE_MAP.file}_${variant}` : GUIDE_MAP.file;
    const start = blockOf(GUIDE_MAP.start);
    this.own = { last: start, current: start };
    this.updateOneGridCamp(start);
    this.setHeldAltars(1);
  }

  exitMap(): void {
    this.clearData();
  }

  /** Another map numbers other cells alike. */
  private forgetCells(): void {
    for (const records of [this.occupied, this.buildings]) records.clear();
    const held = [this.camps, this.mine, this.blockByType, this.players, this.playerAt, this.shows];
    for (const records of held) records.clear();
  }

  clearData(): void {
    this.forgetCells();
    this.size = { width: 0, height: 0 };
    this.tile = { width: 0, height: 0 };
    this.file = '';
    this.own = { last: 0, current: 0 };
    this.centre = this.lastAward = this.heldAltars = 0;
    this.summary = null;
    this.run.block = -1;
    this.clearFightEndCallbak();
    this.beast.clear();
    ShenYM.I.sendGuideState(GuideTag.SY);
  }

  // The map's file

  /** A season's own row, or that of all seasons. */
  getGodSceneConfig(term: number, stage: SYStage | number): Row<'Cfg_GodScene_Data'> | undefined {
    const rows = Config.I.Cfg_GodScene_Data.filter(({ Stage }) => Stage === Math.min(stage, 2));
    return rows.find(({ Term }) => Term === term) ?? rows.find(({ Term }) => Term === 0);
  }

  getCurMapFileName = () => this.file;
  getCurMapPath = () => MAPS + this.file;
  getMapTmxAsset = (file: string) => this.tmx.get(file);
  getAllMapTmxAsset = () => this.tmx;

  setMapTmxAsset(file: string, asset: TiledMapAsset): void {
    this.tmx.set(file, asset);
  }

  /** In tiles. */
  setMapSize(width: number, height: number): void {
    this.size = { width, height };
  }

  getMapSize = () => this.size;

  setTileSize(width: number, height: number): void {
    this.tile = { width, height };
  }

  getTileSize = () => this.tile;
  getIndexByTl = blockOf;
  getTlByIndex = cellOf;

  isInMap({ x, y }: MapCell): boolean {
    return x >= 0 && y >= 0 && x < this.size.width && y < this.size.height;
  }

  // Camps

  getCampByIndex = (block: number) => this.camps.get(block) ?? 0;
  isOurSide = (block: number) => this.getCampByIndex(block) > 0 && ShenYM.I.isMyCamp(this.getCampByIndex(block));
  isEnemy = (block: number) => this.getCampByIndex(block) > 0 && !this.isOurSide(block);

  /** One of the cells touches land of the own camp. */
  isNearCamp(cells: readonly MapCell[]): boolean {
    return cells.some(({ x, y }) =>
      BESIDE.some((step) => x + step.x >= 0 && this.isOurSide(blockOf({ x: x + step.x, y: y + step.y }))),
    );
  }

  /** A cell that changes hands loses whoever prayed there. */
  updateOneGridCamp(block: number, camp = ShenYM.I.getCampId()): void {
    const before = this.camps.get(block);
    if (before === camp) return;
    const building = this.buildings.get(block);
    if (before !== undefined && building) {
      building.MinerId = 0;
      building.HeadFrame = 0;
      building.Head = 0;
    }
    this.camps.set(block, camp);
    if (block === this.own.current) E.I.onE(EId.On_SYMap_UpdateLastMyBlock);
  }

  /** The square round a cell. */
  updateGridAreaCamp({ Center, Blocks, Occupys, Players }: J2CSZBlocks): void {
    if (!ShenYM.I.isShow) return;
    const side = Math.floor(Math.sqrt(Blocks.length));
    const middle = cellOf(Center);
    const from = { x: middle.x - Math.floor(side / 2), y: middle.y - Math.floor(side / 2) };
    const changed: number[] = [];
    let next = 0;
    for (let y = from.y; y < from.y + side; y++) {
      for (let x = from.x; x < from.x + side; x++) {
        if (x >= this.size.width || y >= this.size.height) continue;
        const camp = Blocks[next++];
        if (x < 0 || y < 0) continue;
        const block = blockOf({ x, y });
        this.updateOneGridCamp(block, camp);
        changed.push(block);
      }
    }
    this.occupied.clear();
    for (const record of Occupys) this.addGridOccupt(record);
    if (changed.includes(this.own.current) && !this.isOurSide(this.own.current)) this.resetFindMyBlock();
    this._addMapPlayers(Players);
    E.I.onE(EId.On_SYMap_UpdateCampFlag, changed);
  }

  /** One cell was taken while the player watches. */
  changeHands({ Block, Camp, Occupy }: J2CSZOneBlock): void {
    if (!ShenYM.I.isShow) return;
    this.updateOneGridCamp(Block, Camp);
    const owner = Occupy?.UserId ?? 0;
    if (owner !== RoleM.I.d.UserId) this.loseHold(Block);
    const building = this.buildings.get(Block);
    if (building) building.UserId = owner;
    if (Occupy) this.addGridOccupt(Occupy);
    if (Block === this.own.current && !this.isOurSide(Block)) this.resetFindMyBlock();
    E.I.onE(EId.On_SYMap_UpdateOneGridCamp, Block);
  }

  /** The cell itself, or the nearest of the own camp along eight directions. */
  findNearCampBlock(block: number): number | undefined {
    return this.findNear(block, this.isOurSide);
  }

  private findNear(block: number, isFit: (candidate: number) => boolean): number | undefined {
    if (isFit(block)) return block;
    for (let distance = 1; distance <= SEARCH_REACH; distance++) {
      for (const direction of DIRECTIONS) {
        const candidate = block + direction * distance;
        if (this.isInMap(cellOf(candidate)) && isFit(candidate)) return candidate;
      }
    }
    return undefined;
  }

  // The player's own cells

  getMyBlock = () => this.own.current;
  getLastMyBlock = () => this.own.last;
  getCurCenterBlock = () => this.centre;

  /** The own figure has come to a cell. */
  setMyBlock(block: number): void {
    this.own = { last: this.own.current, current: block };
  }

  isMyBlock = (block: number) => this.mine.has(block);
  getMyBlocks = () => [...this.mine];

  addMyBlock(block: number): void {
    this.mine.add(block);
  }

  delMyBlock(block: number): void {
    this.mine.delete(block);
  }

  /** Puts the own figure on land of its camp again, beside what was built there. */
  resetFindMyBlock(): void {
    const isFree = (block: number) => {
      const grid = SyMapM.SYMap?.getGridInfo(block);
      return this.isOurSide(block) && (!grid || (isGrass(grid.gid) && !grid.hasExGid));
    };
    const near = this.findNear(this.own.current, isFree) ?? [...this.mine].find(isFree);
    if (near === undefined || near === this.own.current) return;
    this.setMyBlock(near);
    E.I.onE(EId.On_SYMap_UpdateLastMyBlock);
  }

  /** The cell is no longer the player's own. Both messages of a loss come here, in whichever order. */
  private loseHold(block: number): void {
    this.mine.delete(block);
    const building = this.buildings.get(block);
    if (!building || !this.isHolder(block)) return;
    building.UserId = 0;
    this.setHeldAltars(Math.max(0, this.heldAltars - 1));
  }

  loseBlock(block: number): void {
    this.loseHold(block);
    this.buildings.remove(block);
    if (this.isOurSide(block)) this.camps.set(block, 0);
    E.I.onE(EId.On_SYMap_LoseBlock, block);
    E.I.onE(EId.On_SYMap_UpdateBuilding, block);
    E.I.onE(EId.On_SYMap_UpdateOneGridCamp, block);
  }

  /** A cell is taken on a first visit, on which the server does not decide. */
  occupyBlockResult(block: number): void {
    this.updateOneGridCamp(block);
    this.addMyBlock(block);
    E.I.onE(EId.On_SYMap_OccupyBlockResult, block, true);
  }

  /** The run of the own figure to a cell that it takes. */
  setCaptureMovingIndex(block: number): void {
    this.run.block = block;
  }

  getCaptureMovingIndex = () => this.run.block;

  setCaptureMoveEndTime(ms: number): void {
    this.run.until = ms;
  }

  isCaptureMoveing = () => NowS() < this.run.until;

  // Protection

  addGridOccupt(record: SZOccupy): void {
    this.occupied.put(record, () => new Msg.SZOccupy());
    if (record.UserId === RoleM.I.d.UserId) this.addMyBlock(record.Block);
  }

  getProtedTime = (block: number) => this.occupied.get(block)?.Protect ?? 0;
  isProtedTime = (block: number, _type?: GridType) => this.getProtedTime(block) > ShenYM.I.getSYServerTime();

  clearProtected(block: number): void {
    const record = this.occupied.get(block);
    if (record) record.Protect = 0;
  }

  // Buildings

  getBuildData = (block: number): BuildRecord | undefined => this.buildings.get(block);
  getMinerId = (block: number) => this.getBuildData(block)?.MinerId ?? 0;
  getMinerHead = (block: number) => this.getBuildData(block)?.Head ?? 0;
  getMinerHeadFrame = (block: number) => this.getBuildData(block)?.HeadFrame ?? 0;
  /** The player prays there; holds it. */
  isMiner = (block: number) => this.getMinerId(block) === RoleM.I.d.UserId;
  isHolder = (block: number) => this.getAltrUserId(block) === RoleM.I.d.UserId;
  /** When the prayer ends. */
  getMineTime = (block: number) => this.getBuildData(block)?.MineTime ?? 0;
  getAltrUserId = (block: number) => this.getBuildData(block)?.UserId ?? 0;
  /** When the hold lapses. */
  getAltrDropTime = (block: number) => this.getBuildData(block)?.DropTime ?? 0;

  /** Several at once, for their markers. */
  addBuildings(buildings: readonly SZBuild[]): void {
    for (const building of buildings) {
      this._addBuildData(building);
      E.I.onE(EId.On_SYMap_UpdateBuilding, building.Block);
    }
  }

  /** Those of the camp, with the player's own among them. No more is told of each than its holder, and how long still. */
  setCampBuildings(buildings: readonly SZBuild[]): void {
    for (const { Block, DropTime, UserId } of buildings) this.putBuilding({ Block, DropTime, UserId });
    const held = buildings.filter(({ Block }) => this.isHolder(Block));
    for (const { Block } of held) this.addMyBlock(Block);
    this.setHeldAltars(held.length);
    for (const { Block } of buildings) E.I.onE(EId.On_SYMap_UpdateDropTime, Block);
    E.I.onE(EId.On_SYMap_UpdateAwardState);
  }

  /** One in full, for a panel. */
  setBuilding(building: J2CSZBuilding): void {
    if (building.Block) this._addBuildData(building.Block);
    this.beast.setBuildingInfo(building);
    E.I.onE(EId.On_SYMap_UpdateAltrData, building);
  }

  _addBuildData(building: SZBuild): void {
    this.buildings.put({ ...building, partner_type: undefined }, () => new Msg.SZBuild());
  }

  updateOneBuildData(record: Partial<SZBuild> & { Block: number }): void {
    E.I.onE(EId.On_SYMap_UpdateOneData, this.putBuilding(record));
  }

  updateAltrPartnerType({ Block }: { Block: number }, partner_type: number): void {
    this.putBuilding({ Block, partner_type });
  }

  updateAltrDropTime(Block: number, DropTime: number): void {
    this.putBuilding({ Block, DropTime });
    E.I.onE(EId.On_SYMap_UpdateDropTime, Block);
  }

  private putBuilding(fields: Partial<BuildRecord> & { Block: number }): BuildRecord {
    return this.buildings.put(fields, () => new Msg.SZBuild());
  }

  setBuildIndex(type: GridType, block: number): void {
    this.blockByType.set(type, block);
  }

  getBuildIndex = (type: GridType) => this.blockByType.get(type);

  /** How many altars the player holds, and their cells. */
  getBuildeingNum = () => this.heldAltars;
  getHeldAltars = () => this.buildings.all.flatMap(({ Block }) => (this.isHolder(Block) ? Block : []));

  /** One was won, which the list of them may have told already. */
  addBuildeingNum(): void {
    this.setHeldAltars(Math.max(this.heldAltars, this.getHeldAltars().length));
  }

  setHeldAltars(count: number): void {
    this.heldAltars = count;
    E.I.onE(EId.On_SYMap_UpdateBuildeingNum);
  }

  // Income

  updateLastAwardTime(seconds: number): void {
    this.lastAward = seconds;
    E.I.onE(EId.On_SYMap_UpdateAwardState);
  }

  updateGuideLastAwardTime(): void {
    this.updateLastAwardTime(ShenYM.I.getSYServerTime());
  }

  /** A settlement has passed since the income was collected: at that altar, or at any where the player prays. */
  hasAward(block?: number, type?: GridType): boolean {
    const { UserId } = RoleM.I.d;
    const waits = (period: number) => period > 0 && ShenYM.I.getSYServerTime() >= this.lastAward + period;
    if (block !== undefined) return this.getMinerId(block) === UserId && waits(type ? gSettleTime(type) : 0);
    const altars = this.buildings.all.filter(({ MinerId }) => MinerId === UserId);
    return altars.some(({ Block }) => waits(gSettleTime(SyMapM.SYMap?.getGridInfo(Block)?.gid ?? 0) || USUAL_PERIOD));
  }

  // People

  _addMapPlayers(arrived: readonly SZMapPlayer[]): void {
    const known = new Map(this.players);
    this.players.clear();
    this.playerAt.clear();
    for (const player of arrived) {
      if (player.UserId === RoleM.I.d.UserId) continue;
      this.players.set(player.UserId, player);
      this.playerAt.set(player.position, player.UserId);
    }
    for (const [userId, { position }] of known) {
      if (!this.players.has(userId)) E.I.onE(EId.On_SYMap_DeleteStandRole, position);
    }
    const strangers: number[] = [];
    for (const [userId, { position }] of this.players) {
      const before = known.get(userId)?.position;
      if (!this.shows.has(userId)) strangers.push(userId);
      else if (before === undefined) E.I.onE(EId.On_SYMap_AddStandRole, position);
      else if (before !== position) E.I.onE(EId.On_SYMap_StandRolePosChange, before, position);
    }
    if (strangers.length) ShenYN.I.c_C2JSZPlayerMapShow(strangers);
  }

  setPlayerShows(shows: readonly SZShow[]): void {
    for (const show of shows) this.shows.set(show.UserId, show);
    const blocks = shows.flatMap(({ UserId }) => this.players.get(UserId)?.position ?? []);
    for (const block of blocks) E.I.onE(EId.On_SYMap_AddStandRole, block);
    E.I.onE(EId.On_SYMap_UpdatePlayerShow, blocks);
  }

  getPlayerShowByPos = (block: number) => this.shows.get(this.playerAt.get(block) ?? 0);
  /** Once the server was asked for it. */
  getPlayerShow = (userId: number) => this.shows.get(userId);
  /** The cells on which somebody stands. */
  getPlayerBlocks = () => [...this.playerAt.keys()];

  // The mini map

  getMiniMapInfo = () => this.summary;

  setMiniMapInfo(summary: J2CSZMap): void {
    this.summary = summary;
    E.I.onE(EId.On_SYMap_UpdateMiniMap, summary);
  }

  clearMiniMapInfo(): void {
    this.summary = null;
  }

  // Fights

  /** What follows the present fight; each runs at most once. */
  fightEndCallback(lost?: () => void, won?: () => void): void {
    this.afterFight = { lost, won };
  }

  doFightEndCallback(hasWon: boolean): void {
    const { lost, won } = this.afterFight;
    this.clearFightEndCallbak();
    if (hasWon) won?.();
    else lost?.();
  }

  clearFightEndCallbak(): void {
    this.afterFight = {};
  }
}
