import type { Sample } from '#m/cfg/tables/index';
import { FriendFn } from '#s/m/friend/ids';
import { opensAt } from './growth';

export const FRIEND_TAG = { followsFull: 113_050, noGifts: 113_051, noReceipts: 113_052, blocked: 113_053 };

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [FriendFn.friends, FriendFn.friendsAt].map((Id) => ({
  Id,
  FuncId: Id,
  UI: Id,
  Name: '好友',
  ...opensAt(28),
  ShowLv: -1,
}));

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: FRIEND_TAG.followsFull, MSG: '关注人数已达上限' },
  { Id: FRIEND_TAG.noGifts, MSG: '今日赠送次数已用完' },
  { Id: FRIEND_TAG.noReceipts, MSG: '今日接收次数已用完' },
  { Id: FRIEND_TAG.blocked, MSG: '对方在黑名单中' },
];
