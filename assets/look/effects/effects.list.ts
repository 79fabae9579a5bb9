/*
 * Binds skill, status and circle ids, and sheet paths, to the effect drawn for each. An entry
 * wraps a painter with once, which also takes a frame count, or with looping, which does not;
 * whatever follows the painter is handed to it after the pen and the moment t. The tables hold no
 * drawing code of their own. The recipe beside them imports SKILLS, CIRCLES and SHEETS, takes the
 * frames of each entry and stores them under a path made from its key, so a changed key moves the
 * stored sheet.
 */
import type { IdOf } from '#look/figures/roster';
import { shifted } from '#look/figures/solid/pen';
import { constellation, lotusBloom, magicCircle, rage, shield, slowed } from './auras';
import { alarm, levelUp, shiningTitle } from './banners';
import { claws, crossSlash, impact, slash, swordRain } from './blows';
import { type Effect, looping, once } from './Effect';
import {
  burning,
  flameBurst,
  gathering,
  healing,
  iceSpikes,
  lightning,
  pillar,
  poisonCloud,
  whirlwind,
} from './elements';
import { drop, fountain } from './loot';
import {
  clash,
  destination,
  flash,
  glint,
  invitingButton,
  risingLights,
  runningLight,
  sunburst,
  swirl,
  tap,
  winding,
} from './shimmers';

/** Away from the attacker, who stands at the lower right. */
const forehand: typeof slash = (pen, t, colour) => shifted(pen, { scale: [-1, 1] }, () => slash(pen, t, colour));

/**
 * The Record type makes a missing id a type error, so a new skill or status needs an entry here
 * before the code compiles. Some frame counts are tied to their painter: lightning picks its flash
 * with floor(t * 8), so with a count other than 8 the flashes would no longer fall one to a frame.
 * flameBurst and burning carry their own colours and take none, while poisonCloud takes two, the
 * cloud first and the bubbles second.
 */
export const SKILLS: Record<IdOf<'skill' | 'status'>, Effect> = {
  5001: once(7, forehand, '#4fb4ff'),
  5002: once(8, lightning, '#7d8cff'),
  5003: once(8, flameBurst),
  5004: once(9, healing, '#4fe08a'),
  5005: once(8, iceSpikes, '#6fc8ff'),
  5006: once(9, swordRain, '#ffb83c'),
  5007: once(9, whirlwind, '#5fe0c0'),
  5008: once(9, poisonCloud, '#9a52d0', '#9bf06a'),
  5009: once(6, claws, '#f0323c'),
  5010: once(5, impact, '#ffa62c'),
  5011: once(9, crossSlash, '#ff5a24'),
  5012: once(6, gathering, '#8fd0ff'),
  5101: once(8, gathering, '#80ffd0'),
  5107: looping(shield, '#ffc23c', true),
  5112: looping(shield, '#5fc0ff', true),
  5113: looping(shield, '#5fe0a0', false),
  5114: looping(shield, '#b070ff', false),
  5115: looping(slowed, '#5fa8ff'),
  5116: looping(burning),
  5124: once(12, lotusBloom, '#ff6f9c'),
};

/**
 * These have to work as loops, because the recipe does not store their frames in sequence: for
 * each moment of a role it picks the frame at index t * frames. With 8 frames, a t of 0.25 picks
 * frame 2. The product must be a whole number below the frame count, or the lookup gives
 * undefined.
 */
export const CIRCLES: Record<IdOf<'circle'>, Effect> = {
  4201: looping(magicCircle, 'taiji', '#ffcf5a', '#ff7a3c'),
  4202: looping(magicCircle, 'snowflake', '#8fdcff', '#3f8fff'),
  4203: looping(magicCircle, 'lotus', '#9cf0a8', '#2fc08a'),
  4204: looping(magicCircle, 'stars', '#dca8ff', '#9a52f0'),
};

/**
 * Shared by many entries of SHEETS, so a change here recolours them all. The gold ingots spell out
 * their own '#f5c43c' and do not follow it.
 */
export const GOLD = '#ffbe3c';
/**
 * Spread into the arguments of runningLight, which takes a varying number of colours: one for
 * 'bag/ui_1', two for 'bag/ui_6' and these five for 'bag/ui_7' and 'newCht/ui_2'.
 */
export const RAINBOW = ['#ff6a8a', '#ffc83c', '#5fe08a', '#4fb4ff', '#b070ff'];
/**
 * The const assertion keeps this a pair in the type; without it the type would widen to number[]
 * and lose its length.
 */
export const CELL = [92, 92] as const;
/**
 * The 50 that stands beside it in SHEETS is half this side but is written out there, so a new size
 * here does not reach it.
 */
export const HEAD = [100, 100] as const;

/** By path under "e/". */
export const SHEETS: Record<string, Effect> = {
  'btnClk/ui_6118': once(5, tap, '#5fe0e6'),
  'login/ui_8028': looping(invitingButton, [300, 78], GOLD),
  'com/ui_8073': looping(invitingButton, [176, 62], GOLD),
  'batRst/ui_8037': looping(invitingButton, [176, 62], GOLD),
  'guanKa/ui_8036': looping(invitingButton, [236, 76], GOLD),
  // Behind an icon with something to claim.
  'com/ui_8069': looping(sunburst, 62, GOLD),
  // Over the fight-power plate.
  'com/ui_8002': looping(glint, [200, 44], GOLD),
  // The rise of the fight power, one after the other; a new level; an item that is used up.
  'com/ui_8018': once(6, flash, 150, GOLD),
  'com/ui_8019': once(6, glint, [420, 70], GOLD),
  'com/ui_8020': once(5, flash, 70, '#5fe0a0'),
  'com/ui_8001': once(12, levelUp, '等级提升'),
  'com/ui_6037': once(8, flash, 62, '#5fe0a0'),
  // Rank badges.
  'com/ui_8007': looping(glint, [70, 28], GOLD),
  'com/ui_8008': looping(glint, [80, 28], '#e0a0ff'),
  'plymsg/ui_8035': looping(glint, [84, 34], GOLD),
  // The current stage, the wheel, automatic fighting, a lucky meeting.
  'guanKa/ui_8026': looping(swirl, 50, GOLD),
  'guanKa/ui_8067': looping(swirl, 44, '#ff8a4c'),
  'main/city/ui_8025': looping(swirl, 46, '#5fe0e6'),
  'funOpn/ui_6701': looping(sunburst, 90, GOLD),
  'qYuan/ui_8122': looping(swirl, 44, '#ff8fc0'),
  'main/bottom/ui_6565': looping(risingLights, '#5fe0e6'),
  'main/bottom/ui_6566': looping(risingLights, GOLD),
  // Where flying jade, ingots, silver, experience and equipment arrive; a star that lights up.
  'main/top/ui_8044': once(6, flash, 48, '#5fe0a0'),
  'main/top/ui_8045': once(6, flash, 48, GOLD),
  'main/top/ui_8046': once(6, flash, 48, '#bcd4f5'),
  'main/top/ui_8047': once(6, flash, 48, '#6fc8ff'),
  'main/getEqp/ui_6760': once(7, flash, 84, GOLD),
  'main/getEqp/ui_6564': once(8, flash, 120, GOLD),
  'skin/ui_8077': once(7, flash, 46, GOLD),
  // Round an item's cell, by quality.
  'bag/ui_1': looping(runningLight, CELL, 10, '#5fe07a'),
  'bag/ui_2': looping(runningLight, CELL, 10, '#4fb4ff'),
  'bag/ui_3': looping(runningLight, CELL, 10, '#c070ff'),
  'bag/ui_4': looping(runningLight, CELL, 10, GOLD),
  'bag/ui_5': looping(runningLight, CELL, 10, '#ff4a3c'),
  'bag/ui_6': looping(runningLight, CELL, 10, '#ff9a2c', '#ffe27a'),
  'bag/ui_7': looping(runningLight, CELL, 10, ...RAINBOW),
  'bag/ui_8': looping(runningLight, CELL, 10, '#ff7fc0'),
  // Round a head.
  'newCht/ui_1': looping(runningLight, HEAD, 50, GOLD),
  'newCht/ui_2': looping(runningLight, HEAD, 50, ...RAINBOW),
  // On the map: where the player tapped; over a figure that fights, collects or catches.
  'player/ui_6049': once(6, destination, '#7ff0b0'),
  'player/ui_6574': looping(clash, '#ff9a2c'),
  'player/ui_6575': looping(winding, '#5fe08a'),
  'zoo/ui_8200': looping(winding, GOLD),
  'player/sprint': looping(swirl, 56, '#bff4ff'),
  'player/levelUp': once(12, levelUp, '升级'),
  'player/title/300400': looping(shiningTitle, '天下无双', 'red', 'gold'),
  'player/title/300401': looping(shiningTitle, '一剑凌云', 'teal', 'gold'),
  // In battle.
  'fight/ui_8053': once(15, alarm, '首领来袭'),
  'fuben/ui_5201': once(9, fountain, 'crystal', '#6fc8ff'),
  'fuben/ui_5202': once(9, fountain, 'goldIngot', '#f5c43c'),
  'wzzb/ui_6086': once(8, fountain, 'jadeRing', '#5fd0a4'),
  'fuben/ui_6421': once(10, pillar, '#8ff0b0'),
  'yanjia/ui_7000': looping(rage, '#f0402c'),
  'xingtu/ui_9201': looping(constellation, '#5fb4ff'),
  'xingtu/ui_9202': looping(constellation, '#ff6a5a'),
  'xingtu/ui_9203': looping(constellation, '#5fe0e6'),
  'xingtu/ui_9204': looping(constellation, '#ff9a4c'),
  // Loot: items by quality, then silver, experience, jade and ingots.
  'newStoy/1': looping(drop, 'pouch', '#5fb86a'),
  'newStoy/2': looping(drop, 'pouch', '#4f94e6'),
  'newStoy/3': looping(drop, 'chest', '#9a5ad8'),
  'newStoy/4': looping(drop, 'chest', '#f08a2c'),
  'newStoy/5': looping(drop, 'chest', '#e0383c'),
  'newStoy/6': looping(drop, 'silverIngot', '#dfe8f8'),
  'newStoy/7': looping(drop, 'crystal', '#6fc8ff'),
  'newStoy/8': looping(drop, 'jadeRing', '#5fd0a4'),
  'newStoy/9': looping(drop, 'goldIngot', '#f5c43c'),
};
