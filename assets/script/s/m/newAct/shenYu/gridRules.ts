/** What the player may do with a cell of the domain's map, and how they get there. */
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { canClick } from '#m/uts/callGuards';
import { avoidMaskWord } from '#m/uts/texts';
import { ChtM } from '#s/m/newCht/ChtM';
import { ChtN } from '#s/m/newCht/ChtN';
import { CCType } from '#s/m/newCht/kinds';
import { SYFBM } from './dungeon/SYFBM';
import { EventInvoke } from './EventInvoke';
import type { GridInfo } from './GridInfo';
import {
  gAttackUse,
  getCityGidByCamp,
  getRealGid,
  gFunction,
  gHorde,
  isAltar,
  isBoss,
  isCity,
  isGrass,
  isSearchBuild,
} from './gridTypes';
import { DomainBuff } from './ids';
import { blockOf, cellOf, type MapCell } from './main/domainMap';
import { showSYSTXX, showSYXDD } from './openers';
import { effortOf, isFeasible } from './rules';
import { ShenYM } from './ShenYM';
import { GridType, OperType } from './SYConfig';
import { SyMapM } from './SyMapM';
import { SYStage } from './stages';

/** The kind of a shared place, as the chat reads it. */
const SHARED_PLACE = 5;
/** The cells that an instant occupation takes with the chosen one. */
const RUN = [0, -1, -2, 1, 2];
/** Of the window with the season's great fights. */
const BEAST_TAB = 2;

type Tile = Pick<GridInfo, 'index' | 'gid' | 'exgid'>;

// What is offered

export function getOpers(block: number, type: GridType | 0): OperType[] {
  const isOwn = ShenYM.I.isMyCamp(SyMapM.I.getCampByIndex(block));
  if (type === GridType.Dragon) return isOwn ? [OperType.Help, OperType.Attack] : [];
  if (isSearchBuild(type)) return [OperType.Help, OperType.Share, ...(isOwn ? [] : [OperType.Capture])];
  return getOtherGridTypeOpers(block, type, gFunction(type).split(',').filter(Boolean));
}

/** An entry with "|" stands for taking the cell, whose kind depends on who holds it. */
export function getOtherGridTypeOpers(block: number, type: GridType | 0, entries: readonly string[]): OperType[] {
  const camp = SyMapM.I.getCampByIndex(block);
  const taking = camp ? OperType.Seize : OperType.Capture;
  const ownAltar = SyMapM.I.isHolder(block) ? [OperType.Prayer, OperType.Forgo] : [OperType.Prayer];
  return entries.flatMap((entry) => {
    if (!entry.includes('|')) return Number(entry);
    if (camp && ShenYM.I.isMyCamp(camp)) return isAltar(type) ? ownAltar : [];
    return isAltar(type) || isGrass(type) ? taking : [];
  });
}

/** Whether a tap opens the menu of a cell; otherwise it is answered here. */
export function isCanShowOper({ index, gid, exgid }: Tile, showTips = true): boolean {
  if (!gid || (exgid && isSearchBuild(exgid))) return true;
  if (isAltar(gid)) return getAltarHandler(index, gid, showTips);
  if (isCity(gid)) return getCityHandler(gid, showTips);
  if (isGrass(gid)) return getGrassHandler(index, showTips);
  if (isBoss(gid)) return getBossHandler(gid, showTips);
  return gid === GridType.Dragon ? getDragHandler(index) : true;
}

export function getAltarHandler(block: number, type: GridType, showTips = true): boolean {
  const domain = ShenYM.I;
  const map = SyMapM.I;
  if (!map.isOurSide(block) || !map.getMinerId(block)) return true;
  if (!map.isMiner(block)) tell(showTips, '同阵营祈祷中');
  else if (!map.hasAward(block, type)) tell(showTips, '正在祈祷中');
  else if (showTips && !domain.isNeedGuide) showSYSTXX(1);
  return false;
}

export function getGrassHandler(block: number, showTips = true): boolean {
  const map = SyMapM.I;
  if (map.getCaptureMovingIndex() === block) {
    tell(showTips, '正在快马加鞭的赶往此地!');
    return false;
  }
  const isProtected = map.isProtedTime(block);
  if (isProtected) tell(showTips, '处于保护时间');
  if (isProtected || !map.isOurSide(block)) return true;
  tell(showTips, '已是阵营领地');
  return false;
}

/** The own city has a window; any other only tells of itself. */
function getCityHandler(type: GridType, isTap: boolean): boolean {
  const isOwn = type === getCityGidByCamp(ShenYM.I.getCampId()) && !ShenYM.I.isNeedGuide;
  if (isOwn && isTap) Views.SYZYZC.Show();
  return !isOwn;
}

/** The own beast is fought from the window of the season's great fights. */
function getBossHandler(type: GridType, isTap: boolean): boolean {
  const isOwn = gHorde(type) === ShenYM.I.getCampId();
  if (isOwn && isTap) Views.SYGXZD.Show(BEAST_TAB);
  return !isOwn;
}

function getDragHandler(_block: number): boolean {
  return true;
}

function tell(isTold: boolean, text: string): void {
  if (isTold) MsgToast.Show(text);
}

// What it costs

const holdsBuff = (buff: DomainBuff) => ShenYM.I.buffs.gisHaveOneBuff(buff);

/** The action points that taking such a cell costs now. */
export const costOf = (type: GridType) =>
  effortOf(gAttackUse(getRealGid(type)), holdsBuff, Config.I.Cfg_GodBuff_Data[DomainBuff.thrifty]);

/** False when the points do not suffice: the menu closes, and the ways to more of them open. */
export function hasStrength(type: GridType): boolean {
  if (isFeasible(costOf(type), ShenYM.I.points.getStrength(), isGrass(getRealGid(type)), holdsBuff)) return true;
  E.I.onE(EId.On_SYMap_HideOper);
  showSYXDD();
  MsgToast.Show('行动值不足');
  return false;
}

/** The land that an instant occupation takes at once: the chosen cell, and those above and below it. */
export function getOccupyNext(cells: readonly MapCell[]): MapCell[] {
  const map = SyMapM.I;
  const chosen = cells.findLast((cell) => map.isInMap(cell));
  if (!chosen) return [];
  return RUN.map((step) => ({ x: chosen.x, y: chosen.y + step })).filter((cell, at) => {
    if (at === 0) return true;
    const grid = map.isInMap(cell) && !map.isOurSide(blockOf(cell)) && SyMapM.SYMap?.getGridInfo(blockOf(cell));
    return grid && !grid.disable && isGrass(grid.gid) && isCanShowOper(grid);
  });
}

// The way there

/** Brings the player to a cell, whose map is that of the stage. */
export function goToGridByTl(cell: MapCell, stage: SYStage): void {
  const domain = ShenYM.I;
  if (!domain.isShow) yewailGotoBytl(cell, stage);
  else if (domain.isSYFB) MsgToast.Show(stage === SYStage.NY ? '请先进入内域' : '请先进入外域');
  else if (stage === domain.getSYStage()) E.I.onE(EId.On_SYMap_MoveToGridPos, blockOf(cell));
  else MsgToast.Show(stage === SYStage.NY ? '内域未开启' : '外域已结束');
}

/** The same from outside the domain. */
export function yewailGotoBytl(cell: MapCell, stage: SYStage): void {
  const domain = ShenYM.I;
  const now = domain.gDetialState();
  if (stage === now) {
    GmMgr.I.chatUI.getChildByName('NewCht')?.destroy();
    domain.enterShenYu(new EventInvoke(() => E.I.onE(EId.On_SYMap_MoveToGridPos, blockOf(cell))));
  } else if (now >= SYStage.SY_OVER) MsgToast.Show('內域已结束');
  else MsgToast.Show(stage === SYStage.NY ? '内域未开启' : '外域已结束');
}

/** Tells the own camp of a cell. False during the cool-down. */
export function shareGrid(block: number, type: GridType, name = ''): boolean {
  const left = canClick(`showMsg${CCType.CCT_SY_ZY}`, ChtM.I.getShareMsgCD());
  if (left) MsgToast.Show(`大仙莫急，请${left}秒后再分享~`);
  else ChtN.I.C2SSendCMsg(CCType.CCT_SY_ZY, getGridShareStr(block, type, name), 0);
  return !left;
}

/** Tells the own camp where the player stands. */
export function sharePosition(): void {
  const site = ShenYM.I.isSYFB && SYFBM.I.getMyFBGrid();
  if (site) {
    shareGrid(blockOf(site), ShenYM.I.isWYStage() ? GridType.CheckPoint : GridType.GentingTemple, SYFBM.I.getFbName());
    return;
  }
  const block = SyMapM.I.getMyBlock();
  const grid = SyMapM.SYMap?.getGridInfo(block);
  if (grid?.gid) shareGrid(block, grid.gid);
}

/** The numbers are written so that no word filter takes them for a phone's. */
export function getGridShareStr(block: number, type: GridType, name = ''): string {
  const domain = ShenYM.I;
  const { x, y } = cellOf(block);
  const stage = domain.isSYFB ? domain.getSYFBStage() : domain.getSYStage();
  const place = [avoidMaskWord(type), domain.getCampId(), name.replace(/[,/]/g, '')].join('/');
  return [SHARED_PLACE, avoidMaskWord(x), avoidMaskWord(y), stage, place, Number(domain.isSYFB)].join(',');
}
