import type { Sample } from '#m/cfg/tables/index';
import { LINE_UP_RULES, LineUpFn } from '#s/m/temPrt/ids';
import { fn } from './rows';

export const LINE_UP_TAG = { notFighting: 109_320 };

const { teamLineUp } = LineUpFn;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(teamLineUp, '组队阵容', 30)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [{ Id: LINE_UP_TAG.notFighting, MSG: '只有出战中的伙伴才能上阵' }];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: LINE_UP_RULES,
    MSG: [
      '1. 组队战斗时，每位玩家只带上此处设置的伙伴。',
      '2. 出战中的宠物、天仙、战神、偃甲、英雄、异兽和仙童都可上阵。',
      '3. 1号位和2号位总是生效，3号位只在自己担任队长时生效。',
    ].join('\n'),
  },
];
