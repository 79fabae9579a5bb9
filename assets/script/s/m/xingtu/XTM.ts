import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { TimeSpanFormat3 } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { num2Word } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { inGreen, inRed } from '#m/uts/tints';
import { type Attr, Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay, ensureOne } from '#s/m/bag/costs';
import { GearCondition, STAR_REPORT, STARTYPE, StarSkillType } from './ids';
import { resetPrice, type StarLevels, type StarRow, unmetCondition } from './rules';
import { XTN } from './XTN';

const { ROLE, PET, TIANX, WARRI, XIANT, HERO, RAHI, YANJ, DROGN } = STARTYPE;

/** The star chart's tables, sums and reset question. The levels are kept by the views that show them. */
export class XTM extends ModBse {
  static get I(): XTM {
    return single(XTM);
  }

  readonly typeToName = ['', '主角', '宠物', '战神', '英雄', '异兽', '神龙', '偃甲', '仙童', '天仙', '超星系'];
  readonly _idxToType = [ROLE, PET, TIANX, WARRI, XIANT, HERO, RAHI, YANJ, DROGN];
  readonly AttrKey = STAR_REPORT;
  showStarInfo = false;
  showLabState = false;
  /** By kind; unknown from a reset until the next gear reply. */
  resets: Keyed<{ times: number; freeAt: number }> = {};

  private readonly _MapStarPos: Keyed<StarRow[]> = {};

  getNameByType(type: number): string {
    return this.typeToName[type] ?? '';
  }

  /** -1 for the super star system. */
  typeToIdx(type: number): number {
    return this._idxToType.indexOf(type);
  }

  idxToType(tab: number): number {
    return this._idxToType[tab] ?? ROLE;
  }

  getXXPower(powerId: number): Row<'Cfg_StarPower'> | undefined {
    return Config.I.Cfg_StarPower[powerId];
  }

  getMapStarPos(mapId: number): readonly StarRow[] {
    this._MapStarPos[mapId] ??= rowsOf(Config.I.Cfg_StarPos_Data[mapId] ?? {});
    return this._MapStarPos[mapId];
  }

  gearsOf(type: number): Row<'Cfg_StarLock'>[] {
    return rowsOf(Config.I.Cfg_StarLock[type] ?? {});
  }

  getStarLockCfg(mapId: number): Row<'Cfg_StarLock'> | undefined {
    return rowsOf(Config.I.Cfg_StarLock)
      .flatMap((gears) => rowsOf(gears))
      .find(({ Id }) => Id === mapId);
  }

  /** By rising id. Positions grant only skills of the learned type. */
  getSkillByMapId(mapId: number, skillType = StarSkillType.learned): { skillId: number; posCfg: StarRow }[] {
    if (skillType !== StarSkillType.learned) return [];
    return this.getMapStarPos(mapId)
      .map((posCfg) => ({ skillId: this.getXXPower(posCfg.PowerId)?.SkillId ?? 0, posCfg }))
      .filter(({ skillId }) => skillId)
      .sort((a, b) => a.skillId - b.skillId);
  }

  /** The map of the super star system. */
  get superMap(): number {
    return this.gearsOf(STARTYPE.SUPSTAR)[0]?.Id ?? 0;
  }

  gSuperStarList(): readonly StarRow[] {
    return this.getMapStarPos(this.superMap);
  }

  gSuperStarD(pos: number): StarRow | undefined {
    return Config.I.Cfg_StarPos_Data[this.superMap]?.[pos];
  }

  /** Level 0 counts as 1. */
  gAttribute(powerId: number, level: number): Attr[] {
    const power = this.getXXPower(powerId);
    if (!power) return [];
    const further = AttrModel.GetAttributeTimes(power.LevelAttrId, Math.max(level, 1) - 1);
    return Attribute.add1(AttrModel.GetAttribute(power.AttrId), further).attrs;
  }

  gStarPwrAttrLab(powerId: number, level: number): string {
    return AttrModel.GetStr({ attrs: this.gAttribute(powerId, level) }, 1, '\n');
  }

  gRedState(level: number, levelItems: string): boolean {
    return level > 0 && canPay(levelItems);
  }

  /** Why a gear is shut, by the levels of the gear before; empty when they open it. */
  lockTip(row: Row<'Cfg_StarLock'>, before: StarLevels): string {
    const unmet = unmetCondition(row, before);
    if (!unmet) return '';
    if (unmet.type === GearCondition.level) return `上阶等级${unmet.value}开启`;
    const name = Config.I.Cfg_StarPos_Data[row.PreId]?.[unmet.value]?.Name ?? '';
    return `激活${num2Word(this.getStarLockCfg(row.PreId)?.Gear ?? row.Gear - 1)}阶·${name}后开启`;
  }

  sayLocked(type: number, gear: number): void {
    MsgToast.Show(`星图${this.getNameByType(type)}·${num2Word(gear)}阶未激活`);
  }

  getResetCost(times: number): { name: string; itemId: number; itemNum: number }[] {
    return String2Items(resetPrice(Config.I, times)).map(({ id, num }) => ({
      name: Config.I.GetCfgItemName(id),
      itemId: id,
      itemNum: num,
    }));
  }

  /** The price comes with the first message of a kind. */
  offerReset(mapId: number, type: number): void {
    const known = this.resets[type];
    if (known) this.resetGear(known.times, known.freeAt, mapId, type);
  }

  resetGear(times: number, freeAt: number, mapId: number, type: number): void {
    const scope = type === STARTYPE.SUPSTAR ? '超星系' : '当前阶段';
    const cost = this.getResetCost(times);
    const question = () => {
      const left = freeAt - Now();
      const price = cost.map(({ name, itemNum }) => `${itemNum}${name}`).join('');
      const terms = left > 0 ? `(本次重置需要：${inRed(price)})` : inGreen('(首次重置免费)');
      const body = `重置将把${scope}中的所有星位还原为未激活状态，并返还${scope}中消耗的材料${terms}，是否重置？`;
      if (left <= 0) return body;
      const wait = TimeSpanFormat3(left, left >= DAY ? 'd天H时i分s秒' : 'H时i分s秒');
      return `${body}\n\n${inRed(wait)}后${this.getNameByType(type)}星图可${inGreen('免费重置')}`;
    };
    const confirm = () => {
      if (freeAt <= Now() || ensureOne(resetPrice(Config.I, times))) XTN.I.resetStarMap(mapId);
    };
    const buttons = {
      title: '提示',
      btnType: MsgBoxBtnType.Cancel_Confirm,
      btnConfirm: { func: confirm },
    };
    MsgBox.Show(question(), buttons, '', null, (box) => (box.label.string = question()));
  }
}
