import type { Keyed } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { BagM, type HeldItem, type ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { type EquipPos, Msg } from '#types/proto';
import { PARTS } from './kinds';
import { Building } from './lines/Building';
import { DivineForge } from './lines/DivineForge';
import { Gems } from './lines/Gems';
import { Gilding } from './lines/Gilding';
import { Refining } from './lines/Refining';
import { SoulCasting } from './lines/SoulCasting';
import { StarUp } from './lines/StarUp';
import { Strengthening } from './lines/Strengthening';
import { Washing } from './lines/Washing';

/** The forge's model: the ten parts with what is worn on them, and the nine ways of developing them. */
export class EqDevM extends ModBse {
  static get I(): EqDevM {
    return single(EqDevM);
  }

  readonly build = new Building(this);
  readonly rise = new StarUp(this);
  readonly strength = new Strengthening(this);
  readonly refine = new Refining(this);
  readonly wash = new Washing(this);
  readonly gems = new Gems(this);
  readonly souls = new SoulCasting(this);
  readonly gild = new Gilding(this);
  readonly divine = new DivineForge(this);

  private readonly parts: Keyed<EquipPos> = {};

  setParts(records: readonly EquipPos[]): void {
    for (const record of records) this.parts[record.Part] = record;
  }

  /** The record of a part: the own one, or that of the player who wears `worn`. */
  posOf(part: number, worn?: WornItems): EquipPos {
    const isOwn = !worn || worn[part] === this.wornOn(part)?.itemData;
    return (isOwn ? this.parts[part] : worn[part]?.Forge) ?? new Msg.EquipPos({ Part: part, WashLevel: 1 });
  }

  wornOn(part: number): HeldItem | null {
    return BagM.I.getItemDataByEquiped(FuncType.RoleEquip, part);
  }

  isWearPartEqp(part: number): boolean {
    return this.wornOn(part) !== null;
  }

  isWearEqp(): boolean {
    return PARTS.some((part) => this.isWearPartEqp(part));
  }

  /** What is developed belongs to the part, so only the piece that is worn on it has it. */
  isDeveloped({ itemData, cfg_Item }: ItemData_C): boolean {
    return itemData?.Pos === WORN && cfg_Item?.ObjType === FuncType.RoleEquip;
  }

  /** The stars of the worn piece, as they follow its rebirth. */
  gItemSdGrade(part: number): string {
    const stars = this.wornOn(part)?.cfg_Item.Star;
    return stars ? `${stars}星` : '';
  }
}
