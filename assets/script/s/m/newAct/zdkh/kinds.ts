export const EGGS_KIND = 122_700;

export enum EggPrize {
  other,
  big,
}

export const BLOWS = [1, 10] as const;
