/*
 * Keeps the login record in one shared instance: `C2SLogin` fills it, and LoginView later passes
 * its content to the connection, so the fill has to come first.
 */
import { Game } from '#m/sdk/Game';
import { lasting } from '#m/uts/single';
import { storage } from '#m/uts/storage';

export interface LoginData {
  AreaId: number;
  AccountId: number | string;
  Token: string;
  UserId: number;
  LoginPf: string;
  Fcm: number;
  CheckWordUrl: string;
  CodeVersion: number;
  ExcelVersion: number;
}

/** The login record that the connection sends to the game server as its first message. */
export class PreLoginData {
  static get I(): PreLoginData {
    return lasting(PreLoginData);
  }

  readonly loginData: LoginData = {
    AreaId: 0,
    AccountId: 0,
    Token: '',
    UserId: 0,
    LoginPf: '',
    Fcm: Game.I.IsRealName,
    CheckWordUrl: '',
    CodeVersion: 0,
    ExcelVersion: 0,
  };

  /** Fills the record; sends nothing. */
  C2SLogin(fields: Partial<LoginData>): void {
    this.loginData.LoginPf = Game.I.platform;
    this.loginData.CheckWordUrl = encodeURIComponent(storage.get('check_word_url') ?? '');
    // Names the record does not have are skipped. The given fields come last, so a `LoginPf` among
    // them replaces the platform set above.
    for (const [name, value] of Object.entries(fields)) {
      if (Object.hasOwn(this.loginData, name)) Object.assign(this.loginData, { [name]: value });
    }
  }
}
