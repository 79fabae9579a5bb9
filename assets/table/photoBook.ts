/*
 * Pairs each refusal in strengthening or raising cards with the message shown for it, through a
 * shared id.
 */
import type { Sample } from '#m/cfg/tables/index';

export const CARD_TAG = { notActive: 110_240, lowStar: 110_241, lowStrength: 110_242, fewCards: 110_243 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CARD_TAG.notActive, MSG: '请先激活' },
  { Id: CARD_TAG.lowStar, MSG: '星级不足，无法继续强化' },
  { Id: CARD_TAG.lowStrength, MSG: '强化等级不足，无法继续升星' },
  { Id: CARD_TAG.fewCards, MSG: '激活的数量不足' },
];
