/*
 * Ties clip names to effects and makes an MP3 of each clip's effect. The four effect tables are
 * merged into one, CLIPS picks from it by name, and the callback renders the chosen effect to one
 * channel before encoding it at 80 kbit/s. Several clips may share an effect.
 */
import { recipes } from '#look/workshop/index';
import { encodeMp3 } from './dsp/mp3';
import { COMBAT } from './effects/combat';
import { renderEffect } from './effects/Effect';
import { INTERFACE } from './effects/interface';
import { REWARDS } from './effects/rewards';
import { WORLD } from './effects/world';

/**
 * Names must differ across the four tables, because a later table silently replaces an earlier
 * entry of the same name.
 */
const EFFECTS = { ...INTERFACE, ...REWARDS, ...COMBAT, ...WORLD };

/** The effect behind each clip, in the order of the effect ids. */
const CLIPS: Record<string, keyof typeof EFFECTS> = {
  YX_xian_skill_01: 'iceSpell',
  YX_xian_skill_02: 'hit1',
  YX_cwu_01: 'hit2',
  YX_ren_skill_01: 'sword1',
  YX_ren_skill_02: 'sword2',
  YX_xlv_01: 'hit3',
  YX_mo_skill_01: 'fireSpell',
  YX_mo_skill_02: 'thunderSpell',
  YX_btn_01: 'tap',
  YX_btn_02: 'close',
  YX_win_01: 'victory',
  YX_loss_01: 'defeat',
  YX_newpid_01: 'eggCrack',
  YX_uplv_01: 'levelUp',
  YX_dzao_01: 'shield',
  YX_buy_01: 'coin',
  YX_zhuanpan_01: 'wheelStop',
  YX_mail_01: 'mail',
  YX_upzli_01: 'badge',
  YX_mling_01: 'questDone',
  YX_xlv_02: 'heal',
  YX_cwu_02: 'arrow',
  YX_lj: 'critical',
  YX_heiya: 'bird',
  YX_dbbj: 'firework',
  YX_maxBj: 'critical',
  UI_effect38: 'tab',
  UI_effect39: 'windowOpen',
  UI_effect40: 'windowOpen',
  UI_effect41: 'windowOpen',
  UI_effect42: 'windowOpen',
  UI_effect43: 'windowOpen',
  UI_effect44: 'windowOpen',
  UI_effect45: 'toggle',
  UI_effect46: 'item',
  UI_effect47: 'rareItem',
  UI_effect48: 'gong',
  UI_effect49: 'badge',
  UI_effect50: 'functionOpen',
  UI_effect51: 'error',
  UI_effect52: 'countdownTick',
  UI_effect53: 'wheelTick',
  UI_effect54: 'marriageBells',
  UI_effect55: 'mount',
  UI_effect56: 'death',
  UI_effect57: 'water',
  UI_effect58: 'step',
};

/**
 * The effect's name is also the seed of its dice. Clips that share an effect, such as the two for
 * 'critical', thus sound the same, and renaming an effect changes its random details.
 */
export default recipes('a/effectMusic/', CLIPS, async (name, path) => ({
  file: `${path}.mp3`,
  data: await encodeMp3([renderEffect(EFFECTS[name], name)], 80),
}));
