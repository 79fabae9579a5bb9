import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { HOUR } from '#m/uts/timeUnits';
import type { FTSummary } from '#types/proto';

type Setting = 'MembersLimit' | 'FTCreateVIP' | 'FTCreateNameL' | 'FTDeclarationL' | 'FTCreateCoin' | 'FTInviteOffTime';

/** Clan teams: their settings, and the list of them. */
export class ClaM extends ModBse {
  static get I(): ClaM {
    return single(ClaM);
  }

  MaxMember = Number(this.gCfg('MembersLimit'));

  private teams: readonly FTSummary[] = [];

  gCfg(key: Setting): string {
    return String(Config.I.Cfg_FT_Config[key] ?? '');
  }

  gFTListInfo(): readonly FTSummary[] {
    return this.teams;
  }

  sFTListInfo(teams: readonly FTSummary[]): void {
    this.teams = teams;
  }

  clearData(): void {
    this.teams = [];
  }

  gFtDescLi() {
    return Config.I.Cfg_FT_Vows;
  }

  get offlineTip(): string {
    return `玩家离线超过${Number(this.gCfg('FTInviteOffTime'))}小时，无法邀请`;
  }

  /** Such a member can no longer be invited into a team. 0 is a member who is online. */
  isLongOffline(logoutTime: number): boolean {
    const hours = Number(this.gCfg('FTInviteOffTime'));
    return hours > 0 && logoutTime > 0 && (Now() - logoutTime) / HOUR >= hours;
  }
}
