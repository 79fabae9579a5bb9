import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { keyRows } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import type { ItemCount } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import type { RoleBodyPart } from '#types/proto';
import { costOf } from '../costs';
import { sharesOf } from './points';

export interface BodyPart {
  Id: number;
  Name: string;
  Quality: number;
  Active: boolean;
  /** The stage, 0 until it is activated, and the points that are lit within it. */
  CurrLevel: number;
  CurrMinLevel: number;
  MaxLevel: number;
  /** What the next point costs. Nothing before the activation, which is free, and at the top. */
  cost?: ItemCount;
}

/** Body refining: parts that open one after another, and rise point by point through their stages. */
export class SkBodM {
  static get I(): SkBodM {
    return single(SkBodM);
  }

  private reached: Keyed<RoleBodyPart> = {};

  setParts(parts: RoleBodyPart[]): void {
    this.reached = keyRows(parts, ({ Id }) => Id);
  }

  get parts(): BodyPart[] {
    return rowsOf(Config.I.Cfg_RoleBody).map(({ Id, Name, Quality, MaxLevel, Cost }) => {
      const { Level = 0, Point = 0 } = this.reached[Id] ?? {};
      const cost = Level > 0 && Level < MaxLevel ? costOf(Cost, Level) : undefined;
      return { Id, Name, Quality, MaxLevel, Active: Level > 0, CurrLevel: Level, CurrMinLevel: Point, cost };
    });
  }

  /** `desc` names what is still lacking. */
  canAct(id: number, stage: number): { condition: boolean; desc: string } {
    const row = Config.I.Cfg_RoleBody[id];
    if (!row || stage > 0) return { condition: false, desc: '' };
    if (RoleM.I.getLevel() < row.NeedLevel) return { condition: false, desc: `${row.NeedLevel}级开启` };
    const before = Config.I.Cfg_RoleBody[row.PreId];
    const isBehind = before && (this.reached[before.Id]?.Level ?? 0) < row.PreLevel;
    return { condition: !isBehind, desc: isBehind ? `${before.Name}${row.PreLevel}阶开启` : '' };
  }

  canRaise({ Id, CurrLevel, cost }: BodyPart): boolean {
    return canPay(cost) || this.canAct(Id, CurrLevel).condition;
  }

  /** What a part gives, or would give `ahead` steps from now. */
  attrOf(id: number, ahead = 0): Attribute {
    const part = this.reached[id];
    return AttrModel.GetAttributeTimes(Config.I.Cfg_RoleBody[id]?.AttrId ?? 0, (part ? sharesOf(part) : 0) + ahead);
  }

  get total(): Attribute {
    return Attribute.Sum(rowsOf(this.reached).map(({ Id }) => this.attrOf(Id)));
  }

  /** By attribute type. */
  allAttr(): Record<number, { num: number }> {
    return Object.fromEntries(this.total.attrs.map(({ attrType, value }) => [attrType, { num: value }]));
  }
}
