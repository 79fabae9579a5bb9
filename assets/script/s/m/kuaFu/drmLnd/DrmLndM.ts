import type { Node } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { type Keyed, rowsOf } from '#m/cfg/table';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { inGreen } from '#m/uts/tints';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { TEAM_SIZE } from '#s/m/com/createTeam/ids';
import type {
  IllusionChapter,
  IllusionCheckPoint,
  IllusionMember,
  IllusionTeam,
  S2CIllusionMyTeam,
} from '#types/proto';
import { DrmLndN } from './DrmLndN';
import { DREAM_TEAMS, JOIN_FUNCTIONS, LEADER, type Place, placeOf } from './ids';

const CHECK_MS = 1000;

/** The tab id of each of the dream land's fight types. */
export const eHJFBType: Keyed<number> = {
  [BATTLE_TYPE.HJ_FB_TX]: 1,
  [BATTLE_TYPE.HJ_FB_XT]: 2,
  [BATTLE_TYPE.HJ_FB_HS]: 3,
  [BATTLE_TYPE.HJ_FB_SS]: 4,
};

export const noFight = () => ({ HJType: 0, ChapterId: 0, CheckPointId: 0, TeamId: 0 });

export const leaderOf = (team?: IllusionTeam | null) => team?.Users.find(({ TeamRole }) => TeamRole === LEADER);

const types = () => rowsOf(Config.I.Cfg_IllusionType);

function byType<Value>(value: (row: ReturnType<typeof types>[number]) => Value): Record<number, Value> {
  return Object.fromEntries(types().map((row) => [row.IsType, value(row)]));
}

/** The dream land: its chapters and checkpoints, and the own team. */
export class DrmLndM extends ModBse {
  static get I(): DrmLndM {
    return single(DrmLndM);
  }

  readonly levelName = ['', '普通', '困难', '噩梦'];
  readonly funId = DREAM_TEAMS;
  readonly TypeName = byType((row) => row.Name);
  readonly HJFunId = byType((row) => row.FuncId);
  readonly HJJoinTmFunId: Record<number, number> = { 0: 0, ...byType((row) => JOIN_FUNCTIONS[row.TabId] ?? 0) };

  readonly ZJData: Keyed<IllusionChapter[]> = {};
  /** By "type_chapter". */
  readonly GKData: Keyed<IllusionCheckPoint[]> = {};
  readonly HpLeftTime: Keyed<number> = {};
  MyTeamDt: S2CIllusionMyTeam | null = null;

  refTime = 0;
  fullAutoFgt = false;
  /** When the countdown of a full team began; 0 while none runs. */
  fgtTime = 0;
  /** By channel. */
  readonly shoutTime: Keyed<number> = {};
  /** By user id. */
  readonly inviteTime: Keyed<number> = {};
  /** Where the last fight took place, and whether the page is to open there. */
  fgtMsg = noFight();
  fgtRstOpenGKView = false;

  private check?: TimerHandle;

  override init(): void {
    this.addE(EId.On_FgtRst_Submit, this.fgtRstSubmit);
    this.addE(EId.On_HJ_GiveUpTeam, this.giveUpTm);
  }

  override onDrop(): void {
    TaskQueue.I.clearTimeout(this.check);
  }

  setting(name: 'HJ_FgtCD' | 'HJ_ShoutCD' | 'HJ_HelpTimes' | 'RefreshTeamCD'): number {
    return Math.trunc(Number(Config.I.Cfg_IllusionCfg[name])) || 0;
  }

  getHJType(tabId: number, level: number): number {
    return types().find((row) => row.TabId === tabId && row.Level === level)?.IsType ?? 0;
  }

  /** 0 for a type of another kind. */
  typeToLv(tabId: number, type: number): number {
    const row = Config.I.Cfg_IllusionType[type];
    return row?.TabId === tabId ? row.Level : 0;
  }

  getLvName(type: number): string {
    return this.levelName[Config.I.Cfg_IllusionType[type]?.Level ?? 0] ?? '';
  }

  getZJData(type: number): IllusionChapter[] {
    return this.ZJData[type] ?? [];
  }

  getZJDt(type: number, chapterId: number): IllusionChapter | undefined {
    return this.getZJData(type).find(({ ChapterId }) => ChapterId === chapterId);
  }

  getZJ_GK(type: number, chapterId: number): IllusionCheckPoint[] {
    return this.GKData[`${type}_${chapterId}`] ?? [];
  }

  getZJCfg(type: number, chapterId: number) {
    return Config.I.Cfg_IllusionChapter[type]?.[chapterId];
  }

  getGKCfg(...[type, chapterId, checkPointId]: Place) {
    return Config.I.Cfg_IllusionCheckPoint[type]?.[chapterId]?.[checkPointId];
  }

  getMinFv(...place: Place): number {
    return this.getGKCfg(...place)?.MinFv ?? 0;
  }

  getMaxGK(type: number, chapterId: number): number {
    return rowsOf(Config.I.Cfg_IllusionCheckPoint[type]?.[chapterId]).at(-1)?.CheckPointId ?? 0;
  }

  getMaxGZJ(type: number): number {
    return rowsOf(Config.I.Cfg_IllusionChapter[type]).at(-1)?.ChapterId ?? 0;
  }

  getFunIdByFBType(battleType: number): number {
    return this.HJFunId[this.getHJType(eHJFBType[battleType] ?? 0, 1)] ?? 0;
  }

  /** As in "天仙幻境 2-3". */
  placeName(...[type, chapterId, checkPointId]: Place): string {
    return `${this.TypeName[type] ?? ''} ${chapterId}-${checkPointId}`;
  }

  get members(): readonly IllusionMember[] {
    return this.MyTeamDt?.Team?.Users ?? [];
  }

  get isFull(): boolean {
    return this.members.length >= TEAM_SIZE;
  }

  haveTm(): boolean {
    return (this.MyTeamDt?.Team?.TeamId ?? 0) > 0;
  }

  isLeader(own = this.MyTeamDt): boolean {
    return leaderOf(own?.Team)?.UserId === RoleM.I.userID;
  }

  inTm(team: IllusionTeam): { exist: boolean } {
    return { exist: team.Users.some(({ UserId }) => UserId === RoleM.I.userID) };
  }

  getFamilyNum(): number {
    const own = RoleM.I.d.FamilyId;
    return own ? this.members.filter(({ User }) => User && RoleM.I.GetUser(User).d.FamilyId === own).length : 0;
  }

  getJXIcon(): Node {
    return CTeamM.I.getJXIcon();
  }

  uptTM(slot: Node, member?: IllusionMember | null): void {
    const user = member?.User;
    CTeamM.I.uptTM(slot, user && { ...user, FightValue: user.Fv });
  }

  createTm(type: number, chapterId: number, checkPointId: number, cancel?: () => void): void {
    if (!type || !chapterId || !checkPointId) return;
    MsgBox.Ask(
      `是否创建${inGreen(`[${this.placeName(type, chapterId, checkPointId)}]`)}队伍？`,
      () => DrmLndN.I.c_CreateTeam(type, chapterId, checkPointId),
      { cross: true, btnCancel: { func: cancel } },
    );
  }

  exitTm(isLeader: boolean): void {
    MsgBox.Ask(isLeader ? '您是否解散队伍?' : '您是否退出队伍?', () => this.giveUpTm(isLeader));
  }

  giveUpTm(isLeader = this.isLeader()): void {
    if (isLeader) DrmLndN.I.c_DelTeam();
    else DrmLndN.I.c_ExitTeam(0);
  }

  /** 0 while no countdown runs. */
  get secondsToFight(): number {
    return this.fgtTime ? Math.max(0, this.setting('HJ_FgtCD') - (Now() - this.fgtTime)) : 0;
  }

  /** The team window starts the countdown when the team is full and its leader wants one. */
  armFgt(): void {
    this.fgtTime = this.fullAutoFgt && this.isLeader() && this.isFull ? this.fgtTime || Now() : 0;
    this.checkFgt();
  }

  checkFgt(): void {
    TaskQueue.I.clearTimeout(this.check);
    if (RoleM.I.d.FightSign === 1) this.fgtTime = 0;
    if (!this.fgtTime) return;
    if (this.secondsToFight > 0) this.check = TaskQueue.I.setTimeout(() => this.checkFgt(), CHECK_MS);
    else {
      this.fgtTime = 0;
      if (this.isFull) this.fightByItself();
    }
  }

  fgtRstSubmit(battleType: number, goOn: boolean): void {
    const functionId = this.getFunIdByFBType(battleType);
    if (!functionId) return;
    if (goOn) this.moveOn();
    const own = this.MyTeamDt;
    if (own?.Team && this.isLeader()) DrmLndN.I[goOn ? 'c_NextGK' : 'c_ReFgt'](...placeOf(own), own.Team.TeamId);
    this.fgtRstOpenGKView = true;
    Link.I.To(functionId);
  }

  private moveOn(): void {
    const at = this.fgtMsg;
    if (at.CheckPointId < this.getMaxGK(at.HJType, at.ChapterId)) at.CheckPointId++;
    else if (at.ChapterId < this.getMaxGZJ(at.HJType)) {
      at.ChapterId = at.ChapterId + 1;
      at.CheckPointId = 1;
    }
  }

  private fightByItself(): void {
    if (!isKeptByFight('战斗中,不能自动挑战!')) {
      DrmLndN.I.c_Fight();
      return;
    }
    this.fullAutoFgt = false;
    Views.DrLdDt.I?.setAutoFgt(false);
  }
}
