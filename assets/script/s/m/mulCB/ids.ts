export enum MulRankT {
  /** What each rank wins. */
  PRank = 1,
  /** By gifts received. */
  MainRk,
  /** By gifts given. */
  SubMRk,
}

export enum MulKind {
  board = 119_160,
  preview,
}

export enum MulFn {
  shop = 119_160,
  /** The link of a shout. */
  giveToShouter,
}

export const MUL_TEXT = { help: 20_107, shout: 289 };
export const MUL_PICTURES = 'i/m/mulCB/';
