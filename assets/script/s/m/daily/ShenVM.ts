import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type {
  EscortRecord,
  S2CEndProtectPlayer,
  S2CGetProtectPlayer,
  S2CNewProtectPlayer,
  S2CWestExp,
} from '#types/proto';

const QUALITY_COLORS = ['#12a710', '#0295e9', '#ed2df2', '#f16e31', '#ff3e40'];

/** The goddess escort: the own state, and who else is on the road. */
export class ShenVM extends ModBse {
  static get I(): ShenVM {
    return single(ShenVM);
  }

  Westdata: S2CWestExp | null = null;
  /** Since the login, or while the player was away. */
  wasRobbed = false;
  /** By player id. */
  readonly CyPIfMp = new Map<number, EscortRecord>();
  /** 1 when the last duel was a revenge, which leads back to the records. */
  FitType = 0;

  WtDat(state: S2CWestExp): void {
    this.Westdata = state;
    E.I.onE(EId.On_S2CWestExp, state);
  }

  CyPlyI({ List }: S2CGetProtectPlayer): void {
    this.CyPIfMp.clear();
    for (const record of List) this.CyPIfMp.set(record.Uid, record);
    E.I.onE(EId.On_S2CGetProtectPlayer);
  }

  NwPlCp({ List: record }: S2CNewProtectPlayer): void {
    if (!record) return;
    this.CyPIfMp.set(record.Uid, record);
    E.I.onE(EId.On_S2CNewProtectPlayer, record);
  }

  EenPP(end: S2CEndProtectPlayer): void {
    this.deleMap(end.Uid);
    E.I.onE(EId.On_S2CEndProtectPlayer, end);
  }

  deleMap(userId: number): void {
    this.CyPIfMp.delete(userId);
  }

  /** A prize waits, or an escort can begin. */
  isDue(): boolean {
    const state = this.Westdata;
    return state !== null && (state.IsHavePrize !== 0 || (state.Lt > 0 && !state.St));
  }

  gtCofig() {
    return Config.I.Cfg_WestExp_Data[1];
  }

  gtHsInfo() {
    return rowsOf(Config.I.Cfg_WestBoss_Data);
  }

  gtHsQiFu() {
    return rowsOf(Config.I.Cfg_WestPray_Data);
  }

  gtPrize(goddess: number, level: number) {
    return Config.I.Cfg_WestPrize_List.findLast(
      ({ Id, LevelMin, LevelMax }) => Id === goddess && LevelMin <= level && level <= LevelMax,
    );
  }

  colorById(goddess: number): string {
    return QUALITY_COLORS[goddess - 1] ?? '';
  }

  /** Rich text, in the colour of her quality. */
  coloredName(goddess: number): string {
    return `<color=${this.colorById(goddess)}>${Config.I.Cfg_WestBoss_Data[goddess]?.Name ?? ''}</c>`;
  }
}
