import type { Sample } from '#m/cfg/tables/index';
import { CHANNEL_RULES } from '#s/m/pt/ids';
import { ITEM } from '#table/items';

import { forMoney } from './privilegeCard';
import { settings } from './rows';

export const SUBSCRIPTION_PRIZE = `${ITEM.jade}:50|${ITEM.jadeChest}:1|${ITEM.peach}:2`;

export const Cfg_Config = settings({ VeskPrize: SUBSCRIPTION_PRIZE, QQRedPkgLimitLv: '35' });

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CHANNEL_RULES.jade,
    MSG: '1.余额可直接兑换为仙玉，立即到账。\n2.部分档位需要达到等级或余额要求。\n3.兑换后无法撤销。',
  },
  {
    Id: CHANNEL_RULES.cash,
    MSG: '1.提现申请提交后需要审核。\n2.审核进度可在提现记录中查看。\n3.部分档位需要达到等级或余额要求。',
  },
  {
    Id: CHANNEL_RULES.cashPackets,
    MSG: '1.每个账号同一时间只能指定一个角色参加。\n2.完成任务可获得红包，存入该角色的余额。\n3.余额可兑换仙玉，也可申请提现。',
  },
  {
    Id: CHANNEL_RULES.redBag,
    MSG: '1.在此充值{0}元，除仙玉外另得一个红包。\n2.红包金额随机，由平台发放。\n3.每个档位只能参加一次。',
  },
];

export const Cfg_QQRedPkg = [
  { NeedRMB: 6, RedPkgRMB: 18, MinGetRMB: 30, Multiple: 3 },
  { NeedRMB: 30, RedPkgRMB: 150, MinGetRMB: 155, Multiple: 5 },
  { NeedRMB: 68, RedPkgRMB: 680, MinGetRMB: 380, Multiple: 10 },
].map((tier, at) => ({ ...tier, Id: at + 1, GoodsId: 119_440 + at }));

export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = Cfg_QQRedPkg.map(({ GoodsId, NeedRMB }) =>
  forMoney(GoodsId, `${NeedRMB}元红包`, NeedRMB, `${ITEM.jade}:${10 * NeedRMB}`),
);
