import type { Sample } from '#m/cfg/tables/index';
import { FriendFn } from '#s/m/friend/ids';
import { opensAt } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [FriendFn.friends, FriendFn.friendsAt].map((Id) => ({
  Id,
  FuncId: Id,
  UI: Id,
  Name: '好友',
  ...opensAt(28),
  ShowLv: -1,
}));
