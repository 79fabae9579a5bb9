import type { Sample } from '#m/cfg/tables/index';
import { HALL_RULES } from '#s/m/newAct/honrFm/ids';

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: HALL_RULES,
    MSG: '1.每个赛季的战功第一名成为神王，入驻神域殿堂。\n2.每日可膜拜本届神王一次，并领取神王的祝福。',
  },
];
