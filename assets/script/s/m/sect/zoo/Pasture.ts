import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { numbersOf } from '#m/uts/itemTexts';
import type * as Msg from '#types/proto';

export interface Seizable {
  SeizePet: Msg.SeizablePet;
  SeiCfg_Pet: Row<'Cfg_Sect_C_Seize_Data'> | undefined;
}

/** The cross-server pasture. */
export class Pasture {
  YBTrapList: Msg.PastureTrap[] = [];
  ZDPetList: Seizable[] = [];
  CanChoicePet: Msg.SeizablePet[] = [];
  autoSchItems: number[] = [];
  CrsCatchRecord: Msg.ParkCatchRecord[] = [];
  SeizeRecord: Msg.ParkCatchRecord[] = [];
  CrsBossBoxs: Msg.PastureBox[] = [];
  /** Null until it is told. */
  CrsBossRank: Msg.S2CPastureBossRank | null = null;
  CrsBossPrizeTimes = 0;
  CrsBossId = 0;
  _CrsFightBossCD = 0;
  /** Automatic fighting, and catching. */
  aCrsAFgt = false;
  aCrsASch = false;
  /** What each player is busy with. */
  readonly PlayerTData = new Map<number, { PPBar: Msg.S2CPastureProgress }>();

  getCrossPet() {
    return rowsOf(Config.I.Cfg_Sect_C_Pets_Data);
  }

  getCrsPetById(unitId: number) {
    return Config.I.Cfg_Sect_C_Pets_Data[unitId];
  }

  getCrsZDPetById(unitId: number) {
    return Config.I.Cfg_Sect_C_Seize_Data[unitId];
  }

  gYBItemList() {
    return Config.I.Cfg_Sect_C_Trap_Data;
  }

  gYBItemInfo(itemId: number) {
    return this.gYBItemList().find(({ ItemId }) => ItemId === itemId);
  }

  gCfgCrsBoss(unitId: number) {
    return Config.I.Cfg_Sect_C_Boss_Data[unitId];
  }

  getCrsCatchTime(): string {
    return String(Config.I.Cfg_Config_Sect_Data.CrossCatchTime ?? '');
  }

  /** The top and the bottom row of the ground where the fallen pets are fought for. */
  getAreaPoint(): { T: number; B: number } {
    const [T = 0, B = 0] = numbersOf(Config.I.Cfg_Config_Sect_Data.CrossTJArea);
    return { T, B };
  }

  gCrsBossRankP(rank: number, kind: number) {
    const row = Config.I.Cfg_Sect_C_BossRank_Data.find(
      ({ Type, From, To }) => Type === kind && From <= rank && rank <= To,
    );
    return { d_i: row?.Icon ?? 0, priz_S: row?.DropId ?? 0 };
  }

  /** The rare beast has gone. */
  endHunt(): void {
    this.CrsBossRank = null;
  }

  /** The fallen pets are nobody's to choose any more. */
  endSeizing(): void {
    this.CanChoicePet = [];
  }

  /** Empty traps come first. */
  setAddYBTrapList(trap: Msg.PastureTrap): void {
    const all = [...this.YBTrapList];
    const at = all.findIndex(({ ItemId, X, Y }) => ItemId === trap.ItemId && X === trap.X && Y === trap.Y);
    if (trap.ItemId && !trap.PetId) all.push(trap);
    else if (trap.ItemId && at >= 0) all[at] = trap;
    this.YBTrapList = all.sort((a, b) => a.PetId - b.PetId);
    E.I.onE(EId.On_CrossPastureTrap);
  }

  /** The best first. */
  setZDPetList(pets: readonly Msg.SeizablePet[]): void {
    const entries = pets.map((SeizePet) => ({ SeizePet, SeiCfg_Pet: Config.I.Cfg_Sect_C_Seize_Data[SeizePet.PetId] }));
    this.ZDPetList = entries.sort(({ SeiCfg_Pet: a }, { SeiCfg_Pet: b }) => {
      if (!a || !b) return Number(!a) - Number(!b);
      return b.Rarity - a.Rarity || b.Type - a.Type || b.Quality - a.Quality || a.Id - b.Id;
    });
    E.I.onE(EId.On_Crs_SeizePet);
  }
}
