import type { RichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { StringFormat } from '#m/uts/placeholders';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { Attr, Attribute } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import { BuffM } from '#s/m/skill/BuffM';
import type { BaoWuTask, LampStone, S2CAladdinLampInfo, S2CChangeBaoWuTask, S2COtherBaoWuTask } from '#types/proto';
import { CupState, GemFn, GuardState, OWN, TaskKind, TaskState, Treasure } from './ids';

export interface PiXiuTask {
  Task: Row<'Cfg_ZhaoCaiPiXiu_Data'>;
  state: TaskState;
}

export interface AmuletTask {
  Task: Row<'Cfg_ZhanLiHuFu_Data'>;
  state: TaskState;
  /** The fight value that activating it adds. */
  Fv_C: number;
  /** Its place in the list: claimable, unmet, the rest. */
  com: number;
}

/** By state. */
export const TASK_ORDER = [1, 0, 2];

const fightValueOf = (setId = 0) => AttrModel.GetAttribute(setId).fightValue;
const setting = (name: string) => Config.I.Cfg_Config_Data[name] ?? 0;
const stateIn = (states: readonly BaoWuTask[], id: number) => states.find(({ Id }) => Id === id)?.State;

/**
 * The role's treasures: the lamp, the PiXiu, the amulet, the cup and the guard spirit.
 * A `who` of 0 reads the own ones, any other those of the player last inspected.
 */
export class GemM extends ModBse {
  static get I(): GemM {
    return single(GemM);
  }

  LampStoneInfo: LampStone[] = [];
  PiXiuTask: PiXiuTask[] = [];
  ZhanLiTask: AmuletTask[] = [];
  OthPiXiuTask: PiXiuTask[] = [];
  OthZhanLiTask: AmuletTask[] = [];
  /** The server has said that the guard spirit ran out. */
  isNetGura = false;

  private othersStones: LampStone[] = [];
  private wasUnlocked = false;
  private wish = { id: 0, end: 0 };

  get isLampActive(): boolean {
    return this.wasUnlocked || RoleM.I.d.AladdinLampOpen > 0;
  }

  setLampInfo({ UserId, LampStone, WishId, WishEnd }: S2CAladdinLampInfo): void {
    if (UserId) this.othersStones = LampStone;
    else {
      this.LampStoneInfo = LampStone;
      this.wish = { id: WishId, end: WishEnd };
    }
    E.I.onE(EId.On_Gem_StoneInfo, UserId);
  }

  setAlaLampLock(): void {
    this.wasUnlocked = true;
    E.I.onE(EId.On_Gem_Active);
  }

  setLampStoneUse(stone: LampStone): void {
    this.LampStoneInfo = [...this.LampStoneInfo.filter(({ Pos }) => Pos !== stone.Pos), stone];
    E.I.onE(EId.On_Gem_StoneInfo, 0);
  }

  setLapmStoneUp(stone: LampStone): void {
    this.setLampStoneUse(stone);
  }

  setLampWish(id: number, end: number): void {
    this.wish = { id, end };
    E.I.onE(EId.On_Gem_Wish);
  }

  setGemTask({ PiXiu, HuFu }: S2CChangeBaoWuTask): void {
    this.PiXiuTask = this.PXTask(PiXiu);
    this.ZhanLiTask = this.ZLTask(HuFu);
    E.I.onE(EId.On_Gem_TaskCge);
  }

  setOtherTask({ OtherId, PiXiu, HuFu }: S2COtherBaoWuTask): void {
    this.OthPiXiuTask = this.PXTask(PiXiu);
    this.OthZhanLiTask = this.ZLTask(HuFu);
    E.I.onE(EId.On_Gem_OthTaskCge, OtherId);
  }

  setOneKeyPrize(kind: TaskKind): void {
    for (const task of this.tasksOf(kind, OWN)) {
      if (task.state !== TaskState.met) continue;
      task.state = TaskState.done;
      if ('com' in task) task.com = TASK_ORDER[task.state];
    }
    E.I.onE(EId.On_Gem_TaskCge);
  }

  getGemData(kind: Treasure) {
    return Config.I.Cfg_BaoWu_Data[kind];
  }

  getStoneInfo(pos: number, level: number) {
    return Config.I.Cfg_LampStone_Data[pos]?.[level];
  }

  getWishInfo(id: number) {
    return Config.I.Cfg_LampWish_Data[id];
  }

  getLampInfo(who: number): LampStone[] {
    return who ? this.othersStones : this.LampStoneInfo;
  }

  /** 0 for an empty socket. */
  stoneLevel(pos: number, who: number): number {
    return this.getLampInfo(who).find(({ Pos }) => Pos === pos)?.Level ?? 0;
  }

  canRaiseStone(pos: number): boolean {
    const next = this.getStoneInfo(pos, this.stoneLevel(pos, OWN) + 1);
    return !!next && canPay({ id: next.NeedItemId, num: next.NeedItemNum });
  }

  getLampWishId(): number {
    return this.wish.id;
  }

  /** When the running wish ends; 0 when none runs. */
  getWishTime(): number {
    return this.wish.end > Now() ? this.wish.end : 0;
  }

  setTitleByColor(title: RichText, text: string): void {
    title.string = `<outline color=#2b1408 width=3><color=#fff3af>${text}</c></outline>`;
  }

  /** The fight value of `attr` holds the stones' share, its lines do not: that is in `add_attr`. */
  getLampAttrVSkil(who: number) {
    const row = this.getGemData(Treasure.lamp);
    const base = AttrModel.GetAttribute(row?.AttrId ?? 0);
    const per_Arr = this.getLampInfo(who).map(({ Pos, Level }) => ({
      pos: Pos,
      value: (this.getStoneInfo(Pos, Level)?.AttrPresent ?? 0) / 100,
    }));
    const shareOf = (amount: number) => (amount * per_Arr.reduce((sum, { value }) => sum + value, 0)) / 100;
    const raised = per_Arr.length ? base.attrs : [];
    const add_attr = raised.map(({ name, key, value }) => new Attr({ name, key, value: shareOf(value) }));
    const attr = new Attribute({
      fightValue: base.fightValue + shareOf(base.fightValue),
      attrs: [...base.attrs].sort((a, b) => a.name.length - b.name.length),
    });
    return { Skill: row && Config.I.Cfg_Skill_Data[row.SkillId], attr, add_attr, per_Arr };
  }

  tasksOf(kind: TaskKind, who: number): (PiXiuTask | AmuletTask)[] {
    if (kind === TaskKind.pixiu) return who ? this.OthPiXiuTask : this.PiXiuTask;
    return who ? this.OthZhanLiTask : this.ZhanLiTask;
  }

  owns(kind: TaskKind): boolean {
    return RoleM.I.d[kind === TaskKind.pixiu ? 'ZhaoCaiPiXiuOpen' : 'ZhanLiHuFuOpen'] > 0;
  }

  canClaim(kind: TaskKind): boolean {
    return this.owns(kind) && this.tasksOf(kind, OWN).some(({ state }) => state === TaskState.met);
  }

  getPXSkilInfo(who: number) {
    const { Name = '', IncreaseId = 0, NeedItemId = 0 } = this.getGemData(Treasure.pixiu) ?? {};
    const percent = Math.trunc(Config.I.Cfg_Increase_Data[IncreaseId]?.[1]?.Value ?? 0) / 100;
    const claimed = (who ? this.OthPiXiuTask : this.PiXiuTask).filter(({ state }) => state === TaskState.done);
    return {
      name: Name,
      iconId: Config.I.GetCfgItem(NeedItemId)?.PicID ?? '',
      Desc: `永久提升${percent}%挂机金币收益`,
      Money: claimed.reduce((sum, { Task }) => sum + String2Item(Task.Prize).num, 0),
    };
  }

  ZLTask(states: readonly BaoWuTask[]): AmuletTask[] {
    return Config.I.Cfg_ZhanLiHuFu_Data.map((Task) => {
      const below = Task.Id === 1 ? this.getGemData(Treasure.amulet)?.AttrId : Task.AttrId - 1;
      const state = stateIn(states, Task.Id);
      const Fv_C = fightValueOf(Task.AttrId) - fightValueOf(below);
      return { Task, state: state ?? TaskState.unmet, Fv_C, com: TASK_ORDER[state ?? TaskState.done] };
    });
  }

  getZLTTFv(who: number) {
    const { SkillId = 0, AttrId = 0, NeedItemId = 0 } = this.getGemData(Treasure.amulet) ?? {};
    const buff = Config.I.Cfg_Buff_Data[Config.I.Cfg_SkillData_Data[SkillId * 1000 + 1]?.Param1 ?? 0];
    const tier = (who ? this.OthZhanLiTask : this.ZhanLiTask).findLast(({ state }) => state === TaskState.done);
    return {
      name: Config.I.Cfg_Skill_Data[SkillId]?.SkillName ?? '',
      iconId: gtSkId(Config.I.GetCfgItem(NeedItemId)?.PicID ?? ''),
      Desc: buff ? StringFormat(buff.ParamClient, '', buff.Param2 / 100) : '',
      FV: fightValueOf(tier?.Task.AttrId) || fightValueOf(AttrId),
    };
  }

  gCupInf() {
    const parts = RoleM.I.d.Cup.split(':');
    const [id, endTime] = parts.length < 2 ? [0, 0] : parts.map((part) => Number.parseInt(part, 10) || 0);
    const attr = AttrModel.GetAttribute(Config.I.GetCfgItem(id)?.AttrId ?? 0);
    let state = Now() > endTime ? CupState.expired : CupState.active;
    if (parts.length < 2) state = CupState.none;
    if (!OpenLmtM.isOpen(GemFn.cup)) state = CupState.locked;
    return { state, id, endTime, fv: attr.fightValue, attr };
  }

  get guardState(): GuardState {
    if (!OpenLmtM.isOpen(GemFn.guard)) return GuardState.locked;
    return Now() > RoleM.I.d.Guard ? GuardState.expired : GuardState.active;
  }

  gGuard() {
    const increase = Number(setting('GuardIncreaseId'));
    return {
      state: this.guardState,
      id: Number(setting('GuardItem')),
      endTime: RoleM.I.d.Guard,
      attr: AttrModel.GetAttribute(setting('GuardAttr')),
      addDesc: BuffM.I.incDesc(increase, 1),
      addVal: BuffM.I.incAddV(increase, 1)[0] ?? 0,
    };
  }

  /** The renewal: its price and currency, the days that it adds, and the seconds that are left now. */
  gGurdPrc() {
    const { id, num } = String2Item(setting('GuardPrice'));
    const rTime = Math.max(0, RoleM.I.d.Guard - Now());
    return { mNum: num, mName: Config.I.GetCfgItemName(id), time: Number(setting('GuardDays')), rTime };
  }

  private PXTask(states: readonly BaoWuTask[]): PiXiuTask[] {
    return Config.I.Cfg_ZhaoCaiPiXiu_Data.map((Task) => ({ Task, state: stateIn(states, Task.Id) ?? TaskState.unmet }));
  }
}
