export enum WantFn {
  growthGuide = 181,
}

/** By `IWantType`. */
export const WANT_KINDS: Partial<Record<string, string>> = {
  1: '提升战力',
  2: '快速升级',
  3: '获取装备',
  4: '赚取钱财',
};
