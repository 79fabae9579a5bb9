import type { Sample } from '#m/cfg/tables/index';
import { GENERAL_RULES } from '#s/m/activy/kinds';

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: GENERAL_RULES,
    MSG: '1.活动期间达成条件，即可领取对应奖励。\n2.活动结束后进度清空，请及时领取。\n3.活动时间以北京时间为准。',
  },
];
