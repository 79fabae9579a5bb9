import { attrs, feature, TAG } from '#sandbox/services';
import { ITEM } from '#table/items';
import { range } from '#table/rows';

const CHANNELS = range(10, 0);
const OFFER = {
  TodayRecharge: 500,
  TotalRecharge: 3000,
  Reward: `${ITEM.jade}:888|${ITEM.goldChest}:10|${ITEM.goldPill}:5`,
};
const CONTACT = { AreaId: 1, ChannelId: CHANNELS.join('|'), ChatAccount: '专属客服:800001|贵宾热线:800002' };

/** The offer is made to every VIP. Its reward is handed out by the people behind the contacts, not by the server. */
export default feature({
  client: 's/m/vip',
  answers: {
    C2SGetSuperVipQQ: (player, _, respond) => respond({ Tag: attrs(player).VipLevel > 0 ? TAG.done : TAG.closed }),
    C2SGetSurperVipChannelReward: (_player, _, respond) =>
      respond({
        data: CHANNELS.map((ChannelId) => ({ ChannelId, ...OFFER })),
      }),
    C2SGetSurperVipInfo: (_player, _, respond) => respond({ data: [CONTACT] }),
  },
});
