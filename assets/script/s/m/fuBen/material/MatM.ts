import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { GKM } from '#s/m/stage/GKM';
import { Msg, type S2CInstanceMaterialInfo } from '#types/proto';

/** The first unmet condition: rebirth and break, stage, server age or level. All others are "". */
export type Unmet = Record<'c1' | 'c1_1' | 'c2' | 'c3' | 'c4', number | ''>;
export type MaterialEntry = ReturnType<typeof entryOf>;

const ALL_MET: Unmet = { c1: '', c1_1: '', c2: '', c3: '', c4: '' };

function unmetOf(unlock: string): Unmet | undefined {
  const role = RoleM.I;
  for (const { a: kind, b: value } of str2Array(unlock)) {
    if (kind === 1 && 100 * role.getReborn() + role.getBreak() < value)
      return { ...ALL_MET, c1: Math.floor(value / 100), c1_1: value % 100 };
    if (kind === 2 && (GKM.I.getCurrStage()?.SS ?? role.d.CurrStage) < value) return { ...ALL_MET, c2: value };
    if (kind === 3 && Game.I.ServerOpenAge < value) return { ...ALL_MET, c3: value };
    if (kind === 4 && role.getLevel() < value) return { ...ALL_MET, c4: value };
  }
  return undefined;
}

function entryOf(row: Row<'Cfg_Instance_Material_Data'>, state = new Msg.MaterialInstance(), Cond?: Unmet) {
  const steps = numbersOf(row.StartUp);
  return {
    ID: row.Id,
    Name: row.Name,
    NameSp: row.TextPic_id,
    Anim: row.Pic_id,
    MaxStar: row.MaxStar,
    IsLock: Boolean(Cond),
    Cond,
    MinStar: state.S,
    MinExp: state.E,
    MaxExp: steps[Cond ? 1 : state.S] ?? steps.at(-1) ?? 0,
    FightN: state.L,
    VipPay: state.C,
    PayTyp: state.T,
    LB: state.LB,
  };
}

/** The material instances as they are listed. */
export class MatM extends ModBse {
  static get I(): MatM {
    return single(MatM);
  }

  /** The unlocked ones, then the locked ones up to the first that has an unmet condition. */
  bkDat: MaterialEntry[] = [];

  bakDat({ Items }: S2CInstanceMaterialInfo): void {
    const unlocked: MaterialEntry[] = [];
    const locked: MaterialEntry[] = [];
    for (const row of rowsOf(Config.I.Cfg_Instance_Material_Data).sort((a, b) => a.OpenSort - b.OpenSort)) {
      const state = Items.find(({ Id }) => Id === row.Id);
      const unmet = state ? undefined : unmetOf(row.Unlock);
      if (state) unlocked.push(entryOf(row, state));
      else locked.push(entryOf(row, undefined, unmet ?? ALL_MET));
      if (unmet) break;
    }
    this.bkDat = [...unlocked, ...locked];
    E.I.onE(EId.ON_MAT_ALL_DAT, this.bkDat);
  }

  limitIdOf(id: number): number {
    return Config.I.Cfg_Instance_Material_Data[id]?.LimitTimesId ?? 0;
  }

  getLVNum(id: number, vipLevel: number): string {
    return String(BuyTmsTip.allowed(this.limitIdOf(id), vipLevel));
  }

  oneKLim(): number {
    return Number(Config.I.Cfg_Config_Instance_Data.OneKeySweepVip ?? 0);
  }

  /** One more challenge everywhere: its cost in jade and in ingots, and the number of instances. */
  oneKPay(): { c1: number; c2: number; c3: number } {
    const sold = this.bkDat.filter(({ LB }) => LB > 0);
    const sum = (coin: number) => sold.reduce((all, { PayTyp, VipPay }) => all + (PayTyp === coin ? VipPay : 0), 0);
    return { c1: sum(1), c2: sum(2), c3: sold.length };
  }
}
