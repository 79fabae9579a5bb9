import { ForgeFn } from './ids';

export enum ForgeTab {
  strengthen,
  starUp,
  wash,
  refine,
  inlay,
  gems,
  soul,
  gilding,
  divine,
  build,
}

/** By tab. */
export const FORGE_TABS = [
  { name: '强化', fn: ForgeFn.strengthen, page: 'p/m/eqpDev/EqpStrength' },
  { name: '升星', fn: ForgeFn.starUp, page: 'p/m/eqpDev/EqpStarUp' },
  { name: '洗炼', fn: ForgeFn.wash, page: 'p/m/eqpDev/EqpRfn' },
  { name: '炼器', fn: ForgeFn.refine, page: 'p/m/eqpDev/EqpSteel' },
  { name: '镶嵌', fn: ForgeFn.inlay, page: 'p/m/eqpDev/EqpInlay' },
  { name: '宝石', fn: ForgeFn.gems, page: 'p/m/eqpDev/EqpStnCmb' },
  { name: '铸魂', fn: ForgeFn.soul, page: 'p/m/eqpDev/EqpCSl' },
  { name: '镀金', fn: ForgeFn.gilding, page: 'p/m/eqpDev/EqpDJin' },
  { name: '神锻', fn: ForgeFn.divine, page: 'p/m/eqpDev/EqpSDuan' },
  { name: '打造', fn: ForgeFn.build, page: 'p/m/eqpDev/EqpBuild' },
] as const;

export enum DivineStep {
  activate = 1,
  level = 2,
  grade = 3,
}

/** How a worn piece looks once its part is gilded, or divinely forged. */
export enum ForgedQuality {
  gold = 6,
  rainbow = 7,
}

export const countTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, at) => first + at);

export const PARTS = countTo(10);
/** Of gems, and of wash attributes. */
export const SLOTS = countTo(5);
export const SOULS = countTo(4);
export const SUIT_STEPS = [2, 4, 7, 10];

/** A gem's type is that of its attribute. */
export const GEM_TYPES = [2, 3, 1];
export const GEM_NAMES: Record<number, string> = { 1: '绿宝石', 2: '红宝石', 3: '蓝宝石' };
export const TOP_GEM_LEVEL = 15;

/** The category of runes among the things that can be combined, and the god runes' group in it. */
export const RUNES = 31;
export const GOD_RUNES = 3008;

export const RISEN_QUALITY = 5;
export const PIECES_PER_RISE = 3;
export const LUCK_BONUS = 1000;
