/** How an item cell shows its item. The order of the fields is that of the long calls. */
export interface CellOptions {
  /** A tap opens the item's information. */
  needLink: boolean;
  needName: boolean;
  needLevel: boolean;
  needNum: boolean;
  /** Who shows it; see `ShowSrc`. */
  src: number;
  /** When the item runs out. */
  limitTime: number;
  /** The sources in the information may lead to other features. */
  jumpLink: boolean;
  /** It lies in the own bag. */
  fromeBag: boolean;
  /** The arrow on a piece that beats the worn one. */
  showFVUp: boolean;
  /** The quality mark of a skin. */
  showSSR: number;
  /** The information may offer selling. */
  showSell: boolean;
  /** For the information view of an activity. */
  exMsg: object | null;
}

export const FILL_DEFAULTS: Readonly<CellOptions> = {
  needLink: true,
  needName: true,
  needLevel: true,
  needNum: true,
  src: 0,
  limitTime: 0,
  jumpLink: true,
  fromeBag: false,
  showFVUp: false,
  showSSR: 0,
  showSell: false,
  exMsg: null,
};

/** The picture alone; a tap still opens the information. */
export const BARE = { needName: false, needLevel: false, needNum: false } as const;

/** The options that every long call begins with. */
export type FirstOptions = [
  needLink?: boolean,
  needName?: boolean,
  needLevel?: boolean,
  needNum?: boolean,
  src?: number,
  limitTime?: number,
  jumpLink?: boolean,
];
export type BagOptions = [...FirstOptions, fromeBag?: boolean, showFVUp?: boolean, showSSR?: number];

const NAMES = Object.keys(FILL_DEFAULTS) as (keyof CellOptions)[];

/** Names the options of a long call, which may leave some of them out of the order. */
export function namedOptions(values: readonly unknown[], ...without: (keyof CellOptions)[]): Partial<CellOptions> {
  const names = NAMES.filter((name) => !without.includes(name));
  return Object.fromEntries(names.map((name, index) => [name, values[index]]));
}

export function withDefaults(options: Partial<CellOptions>): CellOptions {
  return Object.assign(
    { ...FILL_DEFAULTS },
    ...NAMES.map((name) => options[name] !== undefined && { [name]: options[name] }),
  );
}
