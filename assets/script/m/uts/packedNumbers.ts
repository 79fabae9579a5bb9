const PER_REBIRTH = 1_000_000;
const PER_BREAK = 10_000;

/** Bit `n` of the value; 0 is the lowest. */
export function getbit(value: number, n: number): number {
  return (value >> n) & 1;
}

export function setbit(value: number, n: number, bit: number): number {
  if (bit > 1) return value;
  return bit === 1 ? value | (1 << n) : value & ~(1 << n);
}

export function getHeight16(value: number): number {
  return value >> 16;
}

export function getLow16(value: number): number {
  return value & 0xffff;
}

/** Map cells travel with x in the upper half and y in the lower. */
export function getInt32(high: number, low: number): number {
  return (high << 16) | low;
}

/** The level within a packed level, which is rebirth x 1000000 + break x 10000 + level. */
export function getL(packed: number): number {
  return packed % PER_BREAK;
}

/** "Lv.100", of a packed level or a plain one. */
export const levelText = (packed: number) => `Lv.${getL(packed)}`;

export function getB(packed: number): number {
  return Math.floor((packed % PER_REBIRTH) / PER_BREAK);
}

export function getR(packed: number): number {
  return Math.floor(packed / PER_REBIRTH);
}

export function levelToLongLevel(packed: number): [rebirth: number, stage: number, level: number] {
  return [getR(packed), getB(packed), getL(packed)];
}

export function packLevel(rebirth: number, stage: number, level: number): number {
  return rebirth * PER_REBIRTH + stage * PER_BREAK + level;
}

/** 0 or more when the first pair reaches the second. */
export function compareRebornBreak(rebirth: number, stage: number, neededRebirth: number, neededStage: number): number {
  return rebirth - neededRebirth || stage - neededStage;
}
