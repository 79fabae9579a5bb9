import type { Sample } from '#m/cfg/tables/index';
import { FriendFn } from '#s/m/friend/ids';
import { fn } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [FriendFn.friends, FriendFn.friendsAt].map((id) =>
  fn(id, '好友', 28, { ShowLv: -1 }),
);
