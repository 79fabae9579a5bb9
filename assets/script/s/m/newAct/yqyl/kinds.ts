/** The kinds of the invitation activities: new players, the daily share, friends' help, and a partner. */
export enum YQActType {
  YQYL = 1321,
  MRFX = 1322,
  HYZL = 1323,
  FYTZ = 1324,
}

/** The kind of the container that their window shows. */
export const INVITATIONS_KIND = 120_521;

export enum InviteAct {
  window = 63_000,
  newcomers,
  dailyShare,
  help,
  partner,
}

/** What the invitations' tasks count. */
export enum InviteCounter {
  newcomers = 120_521,
  shares,
  helpers,
  /** Yuan that the partner has recharged. */
  partnerRecharge,
}

/** The type under which the task system files them. */
export const INVITE_TASKS = 45;

/** The answer to a request to bind. */
export enum BindOp {
  agree = 1,
  refuse,
  block,
}

/** The `Typ` of a share that is reported to the server. */
export const DAILY_SHARE = 2;

export enum ShareTo {
  friends = 1,
  moments,
}

export const INVITE_RULES = { newcomers: 20_251, help: 20_253, others: 20_254 };
