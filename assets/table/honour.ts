/*
 * Supplies the prize, the winner's look, the messages and the rules for honouring the strongest
 * family and the champion. HONOUR_TAG links the messages to the code that raises them.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { HONOUR_RULES } from '#s/m/sect/honrFm/ids';
import { PRESTIGE_ITEM } from '#s/m/sect/ids';
import { ITEM } from './items';
import { settings } from './rows';

export const HONOUR_TAG = { praised: 116_090, notHonoured: 116_091, held: 116_092 };

/**
 * Takes the next to last role and the last mount, wing and weapon. A roster that is too short
 * gives undefined, which join turns into an empty place.
 */
const WINNER_LOOK = (['role', 'mount', 'wing', 'weapon'] as const).map(
  (kind) => rosterOf(kind).at(kind === 'role' ? -2 : -1)?.id,
);

export const Cfg_Config = settings({ SectHonorPrize: `${ITEM.ingot}:200|${PRESTIGE_ITEM}:100|${ITEM.silver}:50000` });
export const Cfg_Config_SectWar = settings({ SWWinnerSkinId: WINNER_LOOK.join('|') });

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: HONOUR_TAG.praised, MSG: '今日已点赞' },
  { Id: HONOUR_TAG.notHonoured, MSG: '最强家族才有资格领取哦' },
  { Id: HONOUR_TAG.held, MSG: '该成员或该席位已有授命' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: HONOUR_RULES.family,
    MSG: '1.赢得家族城战的家族成为最强家族。\n2.其族长位列首席，并可将其余四个席位授予家族成员。\n3.每个席位每日可点赞一次。\n4.最强家族的成员每日可领取俸禄。',
  },
  { Id: HONOUR_RULES.champion, MSG: '1.上一届仙宗战获胜仙宗的宗主在此受万人敬仰。\n2.每日可为其点赞一次。' },
];
