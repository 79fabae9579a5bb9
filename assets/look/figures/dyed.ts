/** Figures that are drawn ones in other colours: the build lists their sheets, and the loader dyes them. */
import type { Dye } from '#engine/assets/dye';
import { EVERY_DRESS, SUIT_GEAR } from '#table/suitDresses';
import { type FigureKind, ROSTER, type RosterEntry, rosterOf } from './roster';

/**
 * Has all that a drawn figure's roster entry has, under an id and a name of its own.
 */
export interface DyedFigure extends RosterEntry {
  /**
   * The id of the figure whose sheets are dyed. It must be in ROSTER.
   */
  of: number;
  dye: Dye;
}

/**
 * Read by position in `figureOf`, so the order of the parts counts. The same `of` may occur in
 * many lines, each with another turn or tint.
 */
type Line = readonly [id: number, name: string, of: number, turn: number, tint?: string];

/** `grown` are what an advancement line looks like at the levels for which there is no figure of its own. */
const LINES: Partial<Record<FigureKind, { grown: readonly Line[]; skins: readonly Line[] }>> = {
  mount: {
    grown: [
      [3011, '裂空金虎', 3003, 0, '#ffc23c'],
      [3012, '紫霄神剑', 3004, 70],
      [3013, '玄冰麒麟', 3005, 205],
      [3014, '太虚神凰', 3006, 235],
    ],
    skins: [
      [3021, '碧玉灵鹿', 3001, 110],
      [3022, '丹霞仙鹤', 3002, 0, '#ffb0a8'],
      [3023, '幽冥玄虎', 3003, 0, '#7a86d8'],
      [3024, '焚天飞剑', 3004, 165],
      [3025, '翡翠麒麟', 3005, 130],
      [3026, '琉璃青鸾', 3006, 150],
    ],
  },
  wing: {
    grown: [
      [4121, '金戈之翼', 4103, 0, '#ffd060'],
      [4122, '碧海蝶翼', 4102, 270],
      [4123, '玄冥魔翼', 4105, 245],
      [4124, '神凰之翼', 4106, 235],
    ],
    skins: [
      [4131, '丹霞鹤翼', 4101, 0, '#ffb0a8'],
      [4132, '青萝蝶翼', 4102, 200],
      [4133, '血刃之翼', 4103, 0, '#ff7a70'],
      [4134, '绯樱灵翼', 4104, 180],
      [4135, '赤煞魔翼', 4105, 60],
      [4136, '琉璃凰翼', 4106, 150],
    ],
  },
  weapon: {
    grown: [
      [4011, '天罚金戟', 4008, 150],
      [4012, '太虚神剑', 4006, 205],
    ],
    skins: [
      [4021, '流金剑', 4001, 190],
      [4022, '紫绡扇', 4002, 110],
      [4023, '寒星枪', 4003, 215],
      [4024, '碧涛杖', 4004, 170],
      [4025, '落霞刀', 4005, 150],
      [4026, '幽冥剑', 4006, 270],
      [4027, '雪月扇', 4007, 230],
      [4028, '翠霄戟', 4008, 240],
    ],
  },
  wingman: {
    grown: [
      [4511, '青鸾木鸢', 4501, 110],
      [4512, '紫电飞梭', 4502, 270],
      [4513, '赤羽木鸢', 4501, 325],
      [4514, '碧海飞梭', 4502, 190],
      [4515, '玄冰木鸢', 4501, 190],
      [4516, '翠影飞梭', 4502, 120],
      [4517, '绯霞木鸢', 4501, 300],
      [4518, '太虚飞梭', 4502, 225, '#c8d0ff'],
    ],
    skins: [],
  },
  treasure: {
    grown: [
      [4311, '赤焰葫芦', 4301, 90],
      [4312, '东皇金钟', 4302, 225],
      [4313, '紫霄宝塔', 4303, 60],
      [4314, '玄冰宝鼎', 4304, 215],
      [4315, '焚天宝塔', 4303, 150],
      [4316, '造化神鼎', 4304, 130],
    ],
    skins: [
      [4321, '碧玉葫芦', 4301, 225],
      [4322, '幽梦古钟', 4302, 110],
      [4323, '翡翠宝塔', 4303, 290],
      [4324, '紫宸宝鼎', 4304, 290],
    ],
  },
  circle: {
    grown: [
      [4231, '碧水法阵', 4201, 150],
      [4232, '赤霄法阵', 4202, 130],
      [4233, '绯莲法阵', 4203, 180],
      [4234, '鎏金法阵', 4204, 140],
      [4235, '紫极法阵', 4201, 250],
      [4236, '太虚法阵', 4202, 270],
    ],
    skins: [],
  },
  soul: {
    grown: [
      [4411, '金焰兽灵', 4401, 200],
      [4412, '玄冰兽灵', 4402, 180],
      [4413, '紫焰兽灵', 4401, 70],
      [4414, '翠焰兽灵', 4402, 90],
      [4415, '绯焰兽灵', 4401, 120],
      [4416, '星焰兽灵', 4402, 220],
      [4417, '碧焰兽灵', 4401, 280],
      [4418, '太虚兽灵', 4402, 270],
    ],
    skins: [],
  },
  fairy: {
    grown: [
      [8011, '绯霞仙灵', 8001, 120],
      [8012, '青萝仙灵', 8002, 130],
      [8013, '紫绡仙灵', 8003, 60],
      [8014, '碧羽仙灵', 8004, 170],
      [8015, '翠微仙灵', 8001, 270],
      [8016, '紫霄仙灵', 8002, 270],
    ],
    skins: [
      [8021, '绯月仙灵', 8003, 110],
      [8022, '紫羽仙灵', 8004, 240],
    ],
  },
  warMount: { grown: [], skins: [[3111, '赤甲战犀', 3101, 0, '#ff9a80']] },
  fairyChild: { grown: [], skins: [[8221, '九霄金童', 8201, 210]] },
  companion: {
    grown: [],
    skins: [
      [8511, '幻神·白藏', 8501, 190],
      [8512, '幻神·青阳', 8502, 270],
      [8513, '幻神·玄英', 8503, 90],
      [8514, '幻神·朱明', 8504, 270],
      [8515, '幻神·厚坤', 8505, 150],
    ],
  },
};

/**
 * The kinds whose dye is marked `sparesSkin`. What counts is the kind of the drawn figure: 'fairy'
 * gives true, 'mount' gives false.
 */
const WITH_FACES: FigureKind[] = ['role', 'mergedFairy', 'warGod', 'hero', 'fairy', 'fairyChild', 'companion'];

/**
 * Copies the entry of the drawn figure and replaces its id and name, so that the kind is
 * inherited. The line for 3012 gives id 3012, of 3004 and a turn of 70 with no tint. Just ROSTER
 * is searched, so a line cannot build on another line. A number that is not found throws while
 * this module loads, because DYED is put together then.
 */
function figureOf([id, name, of, turn, tint]: Line): DyedFigure {
  const plain = ROSTER.find((entry) => entry.id === of);
  if (!plain) throw new Error(`figure ${of}, whose sheets ${id} shows, has not been drawn`);
  return { ...plain, id, name, of, dye: { turn, tint, sparesSkin: WITH_FACES.includes(plain.kind) } };
}

/** The skins of a partner are its figures in the colours with which their names begin. */
const PARTNER_COLOURS: readonly [name: string, turn: number, tint?: string][] = [
  ['流云', 170, '#dcf0ff'],
  ['赤霞', 0, '#ff9c8a'],
  ['九霄', 245],
];

/** His brown head would turn, too. */
const TANNED_HERO = 8403;

/**
 * `at` picks the colours and also ends the number: 10 * id + at + 1, so figure 8403 with `at` 2
 * becomes 84033. The order of PARTNER_COLOURS is therefore part of the ids, and a new colour
 * belongs at its end.
 */
function partnerSkin({ id, name }: RosterEntry, at: number): DyedFigure {
  const [prefix, turn, tint] = PARTNER_COLOURS[at];
  // Prefix and number still follow `at`; this hero merely gets the same turn of 0 and the same
  // tint whichever colour is asked for.
  const colours = id === TANNED_HERO ? ([0, '#ffd27a'] as const) : ([turn, tint] as const);
  return figureOf([10 * id + at + 1, prefix + name, id, ...colours]);
}

/** Three for each kind, over its figures from the second on. Those of heroes belong to the first one. */
export function partnerSkins(kind: FigureKind): DyedFigure[] {
  // Must not be empty, since `partnerSkin` takes its figure apart at once and would throw on
  // undefined.
  const all = rosterOf(kind);
  // With four figures the three colours go to indices 1, 2 and 3. With two they go to 1, 0 and 1,
  // so one figure gets two skins, whose ids end in 1 and 3. With a single figure all three go to
  // index 0.
  return PARTNER_COLOURS.map((_, at) => partnerSkin(all[kind === 'hero' ? 0 : (at + 1) % all.length], at));
}

/** One for every hero but the first. */
export const heroSkins = rosterOf('hero')
  .slice(1)
  .map((hero) => partnerSkin(hero, 2));

/**
 * `flatMap` hands over an index as well, so `partnerSkins` must keep to one parameter. The first
 * hero has its three skins from there, and `heroSkins` leaves it out, so its id ending in 3 is not
 * made twice.
 */
export const PARTNER_SKINS = [
  ...(['warGod', 'mergedFairy', 'mecha', 'hero', 'dragon', 'wingman', 'treasure'] as const).flatMap(partnerSkins),
  ...heroSkins,
];

/** Of each suit the man and the woman. */
const suitFigures = EVERY_DRESS.flatMap(([name, [id, of, turn]]) =>
  [0, 1].map((sex) => figureOf([id + sex, name, of + sex, turn])),
);

/** The mount, the wings and the weapon of each suit have the number of its man and one digit more. */
export const SUIT_GEAR_FIGURES = EVERY_DRESS.flatMap(([name, [man]]) =>
  (SUIT_GEAR[name] ?? []).map(([of, turn, tint], at) => figureOf([10 * man + at + 1, name, of, turn, tint])),
);

/**
 * A kind without an entry in LINES gives an empty list. The figures are made anew at each call, so
 * compare them with those in DYED by id and not by identity.
 */
export const grownFigures = (kind: FigureKind) => (LINES[kind]?.grown ?? []).map(figureOf);
export const skinFigures = (kind: FigureKind) => (LINES[kind]?.skins ?? []).map(figureOf);

/**
 * Has to stay below the lists it spreads, as it is filled while the module loads. The lists are
 * joined as they are, so the numbering must keep their ids apart.
 */
export const DYED: readonly DyedFigure[] = [
  ...(Object.keys(LINES) as FigureKind[]).flatMap((kind) => [...grownFigures(kind), ...skinFigures(kind)]),
  ...suitFigures,
  ...SUIT_GEAR_FIGURES,
  ...PARTNER_SKINS,
];
