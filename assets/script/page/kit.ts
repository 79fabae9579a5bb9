/** What the platform kit hands to the login call-back. */
export interface KitLogin {
  app_id?: number | string;
  channel_id?: number | string;
  token?: string;
  user_id?: number | string;
  open_id?: number | string;
  /** Whether the player follows the official account. */
  focus?: number | boolean;
  loading_img?: string;
  uuid?: string;
  sys_ver?: string;
  platform?: string;
  notch_height?: number;
  bottom_height?: number;
  phone_model?: string;
  cpu_name?: string;
  show_agreement_in_game?: number | string;
  ext?: {
    btn_img?: string;
    billing_point?: string;
    channel_name?: string;
    veskNews?: unknown;
    isHideSubscribe?: boolean;
  };
  pfgame_conf?: {
    hide_create_role?: number | string;
    check_word_url?: string;
    open_close_game?: number | string;
    is_follow?: number | string;
    unique_code?: string;
    open_spine_loading?: number | string;
    open_pata_guide?: number | string;
  };
}

/** A request to the app shell's file cache. */
export type ShellRequest =
  { type: 'getCacleFileInfo' } | { type: 'clearFileByUrl'; params: string[] } | { type: 'clearFileAll' };

/** What the kit tells the client of its own accord. */
export interface KitNews {
  type: string;
  params?: unknown;
}

/** `KQSDK`, the hosting page's platform kit. Only `login` and `pay` are sure to be there. */
export interface PlatformKit {
  login(done: (parameters: KitLogin) => void): void;
  /** A `tag` of 0 means paid. */
  pay(order: unknown, done: (result: { tag: number }) => void): void;
  showMsg?(text: string): void;
  /** Opens the page for following the official account. */
  focus?(): void;
  resetScroll?(): void;
  exitLogin?(): void;
  reportRoleInfo?(role: Record<string, number | string>): void;
  universal?(request: ShellRequest): void;
  /** Receives the saved accounts as JSON text. */
  saveAcc?(accounts: string): void;
  /** Installed by the client, called by the kit. */
  jmSwitchCall?(news: KitNews): void;
}
