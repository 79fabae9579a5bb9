/** The action letter of an actor's clip. */
export enum ACTION_TYPE {
  STAND = 's',
  SHOW = STAND,
  DEFAULT = STAND,
  SHOWA = 'u',
  RUN = 'r',
  ATTACK = 'a',
  RIDE_ATTACK = 'i',
  RIDE_RUN = 'o',
  RIDE_STAND = 'p',
}

/** The kind of an actor part, which is also the folder of its sheets. */
export enum ACTION_RES_TYPE {
  WEAPON = 'weapon',
  STAR = 'start',
  HORSE = 'horse',
  ROLE = 'role',
  WING = 'wing',
  PET = 'pet',
  HORSE_HEAD = 'horseHead',
  CRICLE = 'circle',
  SKILL = 'skill_effect',
  TRUMP = 'trump',
  SOUL = 'soul',
  NPC = 'npc',
  FAIRY = 'fairy',
  BEAST = 'beast',
  TAOISM = 'taoism',
  AWAKEN = 'awaken',
  WINGMAN = 'wingman',
  MARSSOUL = 'marssoul',
  CHILDFLASH = 'childflash',
  DRAGON = 'dragon',
}

/** Facings, clockwise from up. Those above `DOWN` are drawn as mirror images; the negative ones are panel poses. */
export enum ACTION_DIRECT {
  /** A weapon, treasure or soul shown without its bearer. */
  SHOW_ALONE = -3,
  /** A role that has no mount. */
  SHOW_ON_FOOT = -2,
  SHOW = -1,
  UP = 0,
  RIGHT_UP = 1,
  RIGHT = 2,
  RIGHT_DOWN = 3,
  DEFAULT = RIGHT_DOWN,
  DOWN = 4,
  LEFT_DOWN = 5,
  LEFT = 6,
  LEFT_UP = 7,
  LEFT_UP_2 = 8,
}

/** The display and sound switches that the player sets; those that start with PB hide something. */
export enum STEPB {
  BGMUSIC = 0,
  EFFECTMUSIC = 1,
  PBEFFECT = 2,
  PBWING = 4,
  PBFB = 5,
  PBFZ = 6,
  LPM = 7,
  LPMTB = 8,
  PBCW = 9,
  PBTX = 10,
  PBZS = 11,
  PBXT = 12,
  PBYX = 13,
  PBYJ = 14,
  PBYS = 15,
  PBOP = 16,
  PBVF = 17,
  PBOH = 18,
  PBSL = 19,
}

const FACING_NAMES: Readonly<Record<number, string | undefined>> = {
  [ACTION_DIRECT.SHOW_ALONE]: 'solo',
  [ACTION_DIRECT.SHOW_ON_FOOT]: 'foot',
  [ACTION_DIRECT.SHOW]: 'show',
  [ACTION_DIRECT.RIGHT_UP]: 'ur',
  [ACTION_DIRECT.RIGHT_DOWN]: 'dr',
};

/** The sheet of an actor part. `direct` is a drawn direction: `RIGHT_UP`, `RIGHT_DOWN` or a panel pose. */
export function actorSheetPath(id: number | string, kind: string, direct: number, action: string): string {
  return `texture/action/${kind}/action_${id}/${kind}${id}_${FACING_NAMES[direct] ?? direct}_${action}`;
}
