import type { Sample } from '#m/cfg/tables/index';
import { fn } from './rows';

/** What the game server means by the `Tag` of a refusal. */
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: 1, MSG: '操作失败，请稍后再试' },
  { Id: 2, MSG: '功能未开启' },
  { Id: 3, MSG: '道具不足' },
  { Id: 4, MSG: '货币不足' },
  { Id: 5, MSG: '等级不足' },
  { Id: 6, MSG: '次数不足' },
  { Id: 7, MSG: '背包已满，请先整理背包' },
  { Id: 8, MSG: '奖励已领取' },
  { Id: 9, MSG: '已达到最高等级' },
  { Id: 10, MSG: '战斗中，请稍后再试' },
  { Id: 12, MSG: '现在已用不上，未收取费用' },
  { Id: 13, MSG: '活动已结束' },
  { Id: 14, MSG: '商品已更新，请重新选择' },
  { Id: 15, MSG: '活动未开启' },
  { Id: 16, MSG: '请先选择一项奖励' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [{ Id: 10050, MSG: '{0}不足' }];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(406, '充值')];
