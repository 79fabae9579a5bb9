import type { Samples } from '#m/ui/samples';
import { TaskQueue } from '#m/uts/TaskQueue';
import { openActivity } from '#s/m/activy/EntranceByType';
import { Msg } from '#types/proto';
import { InviteAct, YQActType } from './kinds';
import { BDXYZ } from './v/BDXYZ';
import { YQItem } from './v/YQItem';
import { YQN } from './YQN';

/** Of the computer-played crowd. */
const SOMEBODY = 200_001;
const query = { veteran: 1 };
const page = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  YQYLPg: page(InviteAct.newcomers),
  YQYLPg_share: page(InviteAct.dailyShare),
  YQYLPg_help: page(InviteAct.help),
  YQYLPg_partner: page(InviteAct.partner),
  YQItem: { query, open: () => YQItem.Show(InviteAct.dailyShare, YQActType.MRFX) },
  BDFQZ: {
    query,
    open() {
      openActivity(InviteAct.partner);
      TaskQueue.I.setTimeout(() => YQN.I.CSGetShowUserInfo(SOMEBODY), 1000);
    },
  },
  BDXYZ: {
    query,
    open: () => BDXYZ.Show(new Msg.S2CFYTZRequestBindO({ RequestUserId: SOMEBODY, RequestUserNick: '凌波仙子' })),
  },
} satisfies Samples;
