import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { getHeight16, getLow16 } from '#m/uts/packedNumbers';
import { jsonList } from '#m/uts/records';
import type { YJUnit } from '#types/proto';
import { ATK_TERGET, MONSTER_TYPE, REWARD_TYPE } from './YMConfig';

const PER_INDEX = 100;

const ATTACKS: Record<number, ATK_TERGET | undefined> = {
  [MONSTER_TYPE.YW]: ATK_TERGET.BOSS,
  [MONSTER_TYPE.XG]: ATK_TERGET.GW,
  [MONSTER_TYPE.JYG]: ATK_TERGET.GW,
  [MONSTER_TYPE.QMC]: ATK_TERGET.CJ,
  [MONSTER_TYPE.TZS]: ATK_TERGET.CJ,
  [MONSTER_TYPE.JBX]: ATK_TERGET.BOX,
  [MONSTER_TYPE.YBX]: ATK_TERGET.BOX,
  [MONSTER_TYPE.TBX]: ATK_TERGET.BOX,
};

export const cellOf = (grid: number): Vec2 => ({ x: getHeight16(grid), y: getLow16(grid) });

/** A monster, collectable, demon king or chest of the gate. */
export class YMMonsterInfo {
  Id = 0;
  MonsterModelId = 0;
  /** The template. */
  IID = 0;
  AnimId = 0;
  Grid = 0;
  Hp = 0;
  MaxHP = 0;
  /** In percent. */
  HpRatio = 0;
  Pos: Vec2 = { x: 0, y: 0 };
  Type = MONSTER_TYPE.Normall;
  Index = 0;
  AtkType = ATK_TERGET.Normall;
  CurShield = 0;
  MAXShield = 0;
  /** Until when a king cannot be hurt, in seconds of the server. */
  InvincibleShieldTime = 0;
  RewardType = REWARD_TYPE.Normall;
  /** How long such a time lasts. */
  shieldTime = 0;

  initData(unit: YJUnit): this {
    const row = Config.I.Cfg_YJYM_Monster[unit.MonsterModelId];
    this.Id = unit.MonsterId;
    this.MonsterModelId = unit.MonsterModelId;
    this.Hp = unit.Hp;
    this.MaxHP = unit.MAXHp;
    this.HpRatio = this.getHpRatio();
    this.Index = unit.MonsterModelId % PER_INDEX;
    if (row) {
      this.IID = row.MonsterId;
      this.Type = row.MonsterType;
      this.AtkType = this.getAtkType();
      this.RewardType = row.RewardType;
      this.shieldTime = jsonList<number>(row.SuperShield).at(1) ?? 0;
    }
    this.AnimId = Config.I.Cfg_Monster_Data[this.IID]?.AnimId ?? 0;
    this.upAttr(unit);
    return this;
  }

  upAttr({ Grid, Shield, MAXShield, InvincibleShield }: YJUnit): void {
    this.Grid = Grid;
    this.Pos = cellOf(Grid);
    if (this.Type !== MONSTER_TYPE.YW) return;
    this.CurShield = Shield;
    this.MAXShield = MAXShield;
    this.InvincibleShieldTime = InvincibleShield;
  }

  getHpRatio(): number {
    return this.MaxHP || this.Hp ? (100 * this.Hp) / this.MaxHP : 100;
  }

  /** The full health is taken over only while there is none. */
  setHp(hp: number, max: number): void {
    this.Hp = hp;
    this.MaxHP ||= max;
    this.HpRatio = this.getHpRatio();
    E.I.onE(EId.On_YJYMFB_BOSS_HP_CHANGE, this.Id);
  }

  getAtkType(): ATK_TERGET {
    return ATTACKS[this.Type] ?? ATK_TERGET.Normall;
  }
}
