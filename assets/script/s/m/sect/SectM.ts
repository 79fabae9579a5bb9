import type { Node } from '#engine';
import type { Role } from '#m/act/Role';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { jsonList } from '#m/uts/records';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { showFigure } from '#s/m/role/showFigure';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type * as Msg from '#types/proto';
import { Trial } from './beast/Trial';
import { Contest } from './contest/Contest';
import { Family } from './fam/Family';
import { hasPost, PrizeState } from './ids';
import { levelPrizes } from './levelPrizes';
import { Mountains } from './montan/Mountains';
import { Park } from './zoo/Park';
import { Pasture } from './zoo/Pasture';

const DEFAULT_NOTICE = '欢迎各位仙友加入本宗，同心修行，共登仙途！';

/** The own sect: its record, its members, and the skills that it teaches. Each of its other sides is a part. */
export class SectM extends ModBse {
  static get I(): SectM {
    return single(SectM);
  }

  readonly family = new Family();
  readonly contest = new Contest(this);
  readonly mountains = new Mountains(this);
  readonly trial = new Trial();
  readonly park = new Park(this);
  readonly pasture = new Pasture();

  SectInfo: Msg.SectInfo | null = null;
  LeaderInfo: RoleM | null = null;
  StatueInfo: RoleParts | null = null;
  nodeAvatar: Role | null = null;
  members: Msg.SectMember[] = [];
  prestige: Pick<Msg.S2CSectPrestige, 'Total' | 'Today' | 'Claimed'> = { Total: 0, Today: 0, Claimed: [] };

  get isMember(): boolean {
    return RoleM.I.d.SectJob > 0;
  }

  get isMaster(): boolean {
    return this.SectInfo?.Leader === RoleM.I.d.UserId;
  }

  getNotice(): string {
    return this.SectInfo?.Notice || DEFAULT_NOTICE;
  }

  getSectZH() {
    return Config.I.Cfg_Sect_Symbol_Data;
  }

  getSectLevPSort() {
    return levelPrizes(Config.I.getScetLevelInfo(), this.SectInfo?.Level ?? 0, jsonList(RoleM.I.d.LevelReward));
  }

  prestigeState(boxId: number): PrizeState {
    const { Today, Claimed } = this.prestige;
    if (Claimed.includes(boxId)) return PrizeState.claimed;
    return Today >= (Config.I.Cfg_SectPrestige_Data[boxId]?.Need ?? Infinity) ? PrizeState.ready : PrizeState.ahead;
  }

  /** The master's statue, as the parent's only child. */
  showLeader(withName: boolean, parent: Node, scale: number): void {
    if (!this.StatueInfo) return void parent.clearChildren();
    const figure = AiaMgr.I.getRoleNodeByConfig(this.StatueInfo);
    this.nodeAvatar = figure;
    figure.scale = scale;
    showFigure(parent, figure);
    if (!withName || !this.LeaderInfo) return;
    const { WorldName, Nick, FamilyName, MarryPartnerName, RealmLevel } = this.LeaderInfo.d;
    figure.setRoleModel(this.LeaderInfo);
    figure.plates.userName = WorldStrFormat(WorldName) + Nick;
    figure.plates.famName = FamilyName;
    figure.plates.partName = MarryPartnerName;
    figure.plates.realm = RealmLevel;
  }

  /** The title of a post, as the holder's only child. Any other job empties it. */
  showTitle(job: number, holder: Node): void {
    if (hasPost(job)) loopOn(holder, `e/sect/title_${job}`);
    else emptyHolder(holder);
  }

  addAni(path: string, parent: Node, scale = 1): void {
    AiaCfg.I.showEffect(path, parent, 'loop', (effect) => effect.setScale(scale));
  }

  /** In the order of the slots, each once. */
  get skills(): { I: number; L: number }[] {
    const all = jsonList<{ I: number; L?: number }>(RoleM.I.d.SectSkills);
    return all.filter(({ I }, at) => all.findIndex((each) => each.I === I) === at).map(({ I, L = 0 }) => ({ I, L }));
  }

  getSCD(skillId: number) {
    return Config.I.Cfg_SectSkill_Data[skillId];
  }

  getSSD(skillId: number): number {
    return this.skills.find(({ I }) => I === skillId)?.L ?? 0;
  }

  /** The cost of reaching that level. */
  getSSLC(level: number): { Id: number; num: number } {
    const { id, num } = String2Item(Config.I.Cfg_SectSkillCost_Data[level]?.Cost ?? '');
    return { Id: id, num };
  }

  /** The levels of all skills together. */
  getSML(): number {
    return this.skills.reduce((sum, { L }) => sum + L, 0);
  }

  clecrSectListInfo(): void {
    this.members = [];
  }
}
