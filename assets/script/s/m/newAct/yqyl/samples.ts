import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { Msg } from '#types/proto';
import { InviteAct, YQActType } from './kinds';
import { BDFQZ } from './v/BDFQZ';
import { BDXYZ } from './v/BDXYZ';
import { YQItem } from './v/YQItem';

/** Of the computer-played crowd. */
const SOMEBODY = 200_001;
const card = () =>
  new Msg.ShowUserInfo({
    UserId: SOMEBODY,
    World: 'S1',
    Nick: '凌波仙子',
    Fv: 5_280_000,
    FamilyId: '明月山庄',
    VipInfo: new Msg.ShownVip({ VIP: 9 }),
  });
const query = { veteran: 1 };
const page = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  YQYLPg: page(InviteAct.newcomers),
  YQYLPg_share: page(InviteAct.dailyShare),
  YQYLPg_help: page(InviteAct.help),
  YQYLPg_partner: page(InviteAct.partner),
  YQItem: { query, open: () => YQItem.Show(InviteAct.dailyShare, YQActType.MRFX) },
  BDFQZ: { query, open: () => BDFQZ.Show(new Msg.S2CGetShowUserInfo({ ShowUserInfo: card() })) },
  BDXYZ: {
    query,
    open: () => BDXYZ.Show(new Msg.S2CFYTZRequestBindO({ RequestUserId: SOMEBODY, RequestUserNick: '凌波仙子' })),
  },
} satisfies Samples;
