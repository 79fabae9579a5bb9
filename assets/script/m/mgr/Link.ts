import { Config, type Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId, keyed } from '#m/net/EId';
import { lasting } from '#m/uts/single';

/** Client function ids that code names. */
export enum FUNID {
  Recharge = 406,
  SHSJT = 12110,
  SHSJT_TuJian = 12111,
  SHSJT_Chapter = 12112,
  HS_SklHuiShou = 14532,
}

/** What a jump carries to the feature that opens. The parameters mean what that feature says they mean. */
export class LinkParam {
  Cfg: Row<'Cfg_Client_Func_Data'> | null = null;
  FuncId = 0;
  param1: unknown = 0;
  param2: unknown = 0;
  param3: unknown = null;
  param4: unknown = null;
  param5: unknown = null;
  param6: unknown = null;
}

/** Jumps to a feature by client function id, without knowing the feature. */
export class Link {
  static get I(): Link {
    return lasting(Link);
  }

  /** Whether a feature answers the jump to this function, open or not. */
  serves(functionId: number | string): boolean {
    const row = Config.I.Cfg_Client_Func_Data[functionId];
    return row !== undefined && E.I.hasE(keyed(EId.On_LinkTo, row.UI));
  }

  /** False when the function is closed, and the player has been told why, or when there is none. */
  To(functionId: number | string, ...params: unknown[]): boolean {
    const row = Config.I.Cfg_Client_Func_Data[functionId];
    if (!row || !OpenLmtM.CalcLimit(row.FuncId)) return false;
    const [param1, param2, param3, param4, param5, param6] = params;
    this.raise(row.UI, { Cfg: row, param1, param2, param3, param4, param5, param6 });
    return true;
  }

  /** For a button that always leads to the same feature: the function's row gives its limits alone, and may be missing. */
  enter(functionId: number): boolean {
    if (!OpenLmtM.CalcLimit(functionId)) return false;
    this.raise(functionId, { Cfg: Config.I.Cfg_Client_Func_Data[functionId] ?? null });
    return true;
  }

  private raise(route: number | string, fields: Partial<LinkParam>): void {
    const link = Object.assign(new LinkParam(), fields);
    E.I.onE(keyed(EId.On_LinkTo, route), link);
    E.I.onE(EId.On_LinkTo, link);
  }
}
