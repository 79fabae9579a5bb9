import { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { WorldStrFormat } from '#m/uts/texts';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { isLimitLinkTo, limitLinkToHandler } from '#s/com/item/sourceLinks';
import { RHead } from '#s/com/RHead';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { DREAM_TEAMS } from '#s/m/kuaFu/drmLnd/ids';
import { JZM } from '#s/m/kuaFu/zzjz/JZM';
import type { SceneTeam, TeamMember } from '#types/proto';
import { CTeamN } from './CTeamN';
import { TEAM_SIZE } from './ids';

export interface MyTeam {
  team: SceneTeam;
  /** The leader first. */
  players: TeamMember[];
}

export type SlotMember = Pick<TeamMember, 'UserId' | 'Nick' | 'World' | 'FightValue' | 'ShowHead' | 'ShowHeadFrame'>;

/** A feature whose teams live in its scenes. */
export interface TeamScene {
  /** As in "当前处于通天Boss队伍中". */
  name: string;
  /** Enters the scene and joins there. When absent, a shouted team is joined from anywhere. */
  joinShouted?(teamId: number, key1: number, key2: number, key4: number): void;
}

type ByFunction<T> = Partial<Record<number, T>>;
type Answer = (mayGoOn: 0 | 1) => void;

/** A team that stands in the way. */
interface Clash {
  name: string;
  leave(): void;
}

const CHECK_MS = 1000;
const INVITATION_SECONDS = 5;
const NICK_LENGTH = 3;
const FIRST_FOREIGN_ID = 1_000_000_000;

function confirm(question: string, yes: () => void, no?: (() => void) | null, btnType = MsgBoxBtnType.Cancel_Confirm) {
  MsgBox.Ask(question, yes, { btnType, btnCancel: { func: no ?? undefined } });
}

/** The player's teams, one for each feature that has team scenes, by function id. */
export class CTeamM extends ModBse {
  static get I(): CTeamM {
    return single(CTeamM);
  }

  /** Features add themselves from the `models` of their `feature.ts`. */
  readonly scenes: ByFunction<TeamScene> = {};

  readonly FBTeams: ByFunction<SceneTeam[] | null> = {};
  readonly FBMyTeam: ByFunction<MyTeam | null> = {};
  readonly refTime: ByFunction<number> = {};
  readonly fullAutoFgt: ByFunction<boolean> = {};
  /** When the countdown of the automatic start began; 0 while none runs. */
  readonly fgtTime: ByFunction<number> = {};
  readonly shoutTime: ByFunction<Partial<Record<number, number>>> = {};
  readonly buffSkill: ByFunction<number[]> = {};
  readonly hideAutoFgt: ByFunction<boolean> = {};
  readonly hideFgtBtn: ByFunction<boolean> = {};
  /** The leader no longer wants to be asked about a team that is not full. */
  fullRemind = false;

  private readonly checks = new Map<number, TimerHandle>();

  override onDrop(): void {
    for (const check of this.checks.values()) TaskQueue.I.clearTimeout(check);
  }

  setting(name: 'HJ_FgtCD' | 'HJ_ShoutCD' | 'HJ_Buff1' | 'HJ_Buff2'): number {
    return Math.trunc(Number(Config.I.Cfg_IllusionCfg[name])) || 0;
  }

  haveTm(functionId: number): boolean {
    return Boolean(this.FBMyTeam[functionId]);
  }

  isFull(functionId: number): boolean {
    return (this.FBMyTeam[functionId]?.players.length ?? 0) >= TEAM_SIZE;
  }

  isCaptain(team: SceneTeam | null | undefined): boolean {
    return this.inTm(team).isLeader;
  }

  /** 1 leader, 0 member, -1 without a team. */
  isCaptain1(functionId: number): 1 | 0 | -1 {
    const leader = this.FBMyTeam[functionId]?.players[0];
    if (!leader) return -1;
    return leader.UserId === RoleM.I.userID ? 1 : 0;
  }

  /** User 0 is the player. */
  inTm(team: SceneTeam | null | undefined, userId = 0): { exist: boolean; isLeader: boolean } {
    const seat = team?.Players.findIndex(({ UserId }) => UserId === (userId || RoleM.I.userID)) ?? -1;
    return { exist: seat >= 0, isLeader: seat === 0 };
  }

  inMyTm(functionId: number, userId = 0): { exist: boolean; isLeader: boolean } {
    return this.inTm(this.FBMyTeam[functionId]?.team, userId);
  }

  isZZJZ(functionId: number): boolean {
    return functionId === JZM.I.funId;
  }

  /** The player counts. */
  getFamilyNum(functionId: number): number {
    const own = RoleM.I.d.FamilyId;
    const players = this.FBMyTeam[functionId]?.players ?? [];
    return own ? players.filter((member) => RoleM.I.GetUser(member).d.FamilyId === own).length : 0;
  }

  /** Draws a `TeamSlot` of `#prefab/m/com/createTeam/pieces`. */
  uptTM(slot: Node, member: SlotMember | null | undefined, functionId = 0): void {
    const filled = slot.getChildByName('NodeInfo') ?? slot;
    const empty = slot.getChildByName('NodeNo');
    filled.active = Boolean(member);
    if (empty) empty.active = !member;
    if (!member) return;
    const head = filled.need('NodeHead');
    if (this.isZZJZ(functionId)) JZM.I.showHero(head, member);
    else if (member.UserId === RoleM.I.userID) RHead.show(head, member.ShowHead, member.ShowHeadFrame);
    else RHead.showOther(head, member.ShowHead, member.ShowHeadFrame);
    const letters = [...member.Nick];
    const nick = letters.length > NICK_LENGTH ? `${letters.slice(0, NICK_LENGTH).join('')}...` : member.Nick;
    filled.need('LabelName', Label).string = WorldStrFormat(member.World) + nick;
    filled.need('LabelBattle', Label).string = ConvertNum(member.FightValue);
    const mark = head.getChildByName('icons');
    if (member.UserId < FIRST_FOREIGN_ID) mark?.destroy();
    else if (!mark) head.addChild(this.getJXIcon());
  }

  /** The mark of a player of another server. */
  getJXIcon(): Node {
    const mark = new Node('icons');
    mark.zIndex = 2;
    mark.setPosition(-40, 38);
    setSprite(mark.addComponent(Sprite), 'i/com/g/img_jing');
    return mark;
  }

  createTm(functionId: number, key1: number, key2: number, key3 = 0, cancel?: (() => void) | null, key4 = 0, key5 = 0) {
    if (!functionId || !key1 || !key2) return;
    const create = () => CTeamN.I.c_CeateTm(functionId, key1, key3, 0, key2, key4, key5);
    confirm('是否创建队伍？', create, cancel, MsgBoxBtnType.Close_Cancel_Confirm);
  }

  exitTm(teamId: number, isLeader: boolean): void {
    confirm(isLeader ? '您是否解散队伍?' : '您是否退出队伍?', () => CTeamN.I.c_LeaveTm(teamId));
  }

  /** Starts the countdown of the automatic start; 0 ends it. */
  setFgtLeftT(functionId: number, time: number): void {
    this.fgtTime[functionId] = time;
    this.checkFgt(functionId);
  }

  /** A fight ends the countdown, and so does a team that is no longer full when the time is up. */
  checkFgt(functionId: number): void {
    TaskQueue.I.clearTimeout(this.checks.get(functionId));
    const since = this.fgtTime[functionId];
    if (!since || RoleM.I.isFighting) return;
    if (RoleM.I.d.FightSign === 1) {
      this.fgtTime[functionId] = 0;
    } else if (Now() - since < this.setting('HJ_FgtCD')) {
      const check = TaskQueue.I.setTimeout(() => this.checkFgt(functionId), CHECK_MS);
      this.checks.set(functionId, check);
    } else if (this.isFull(functionId)) {
      this.fgtTime[functionId] = 0;
      E.I.onE(EId.On_CTeamFgt, functionId);
    }
  }

  /** `text` is rich text. `refuse` is for teams that another module keeps. */
  inviteMsg(
    text: string,
    invitation: { TeamId: number; FuncId: number } | null,
    accept: () => void,
    refuse = () => void (invitation && CTeamN.I.c_refuse(invitation.TeamId, invitation.FuncId)),
  ): void {
    const options = {
      prefabName: 'p/m/com/createTeam/com/CTMsg',
      title: '提示',
      btnType: MsgBoxBtnType.Cancel_Confirm,
      btnCancel: { text: `拒绝(${INVITATION_SECONDS})`, func: refuse },
      btnConfirm: { text: '接受', func: () => (isLimitLinkTo() ? limitLinkToHandler(accept) : accept()) },
    };
    UIMgr.I.showWindowFrameSmall(options, text, INVITATION_SECONDS);
  }

  /** To be asked before joining or creating a team. Inside a scene that forbids it no answer comes. */
  checkInTeam(functionId: number, answer: Answer): void {
    if (isKeptByFight('正在战斗中...')) {
      answer(0);
      return;
    }
    if (MapCfg.I.currentMap?.InstanceType && (this.isZZJZ(functionId) || functionId === DREAM_TEAMS)) {
      MsgBox.ShowWithColor('请退出活动场景再加入队伍', { btnType: MsgBoxBtnType.Close });
      return;
    }
    const ids = Object.keys(this.FBMyTeam).map(Number);
    const other = ids.find((id) => id !== functionId && this.haveTm(id));
    this.offerLeaving((other ? this.clashWith(other) : undefined) ?? this.dreamLandClash(), answer);
  }

  /** To be asked before leaving a scene. */
  checkInSceTeam(answer: Answer): void {
    const campaign = { name: '征战九州', leave: () => JZM.I.exitZTeam() };
    this.offerLeaving(this.dreamLandClash() ?? (this.haveTm(JZM.I.funId) ? campaign : undefined), answer);
  }

  private dreamLandClash(): Clash | undefined {
    return DrmLndM.I.haveTm() ? { name: '幻境队伍', leave: () => DrmLndM.I.giveUpTm() } : undefined;
  }

  private clashWith(functionId: number): Clash | undefined {
    if (this.isZZJZ(functionId)) return { name: '征战九州队伍', leave: () => JZM.I.exitZTeam() };
    const scene = this.scenes[functionId];
    const team = this.FBMyTeam[functionId]?.team;
    if (!scene || !team) return undefined;
    return { name: `${scene.name}队伍`, leave: () => this.exitTm(team.TeamId, this.isCaptain(team)) };
  }

  private offerLeaving(clash: Clash | undefined, answer: Answer): void {
    if (!clash) {
      answer(1);
      return;
    }
    const leave = () => {
      clash.leave();
      answer(1);
    };
    MsgBox.ShowWithColor(`当前处于${clash.name}中，是否退出队伍?`, {
      btnType: MsgBoxBtnType.Click_Close_Cancel_Confirm,
      btnCancel: { func: () => answer(0) },
      btnConfirm: { text: '离开队伍', func: leave },
    });
  }
}
