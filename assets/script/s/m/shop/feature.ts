import type { LinkParam } from '#m/mgr/Link';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import type { Feature } from '#s/reg/Feature';
import { ShopFn, ShopTab } from './ids';
import { SecretMall } from './SecretMall';
import { ShopN } from './ShopN';

function openMall(tab: number, mallType = 0): void {
  if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios端不支持支付');
  else Views.ShopP.Show(tab, mallType);
}

function followLink({ Cfg, param1, param2 }: LinkParam): void {
  openMall(Number(param1) || Cfg?.Param1 || ShopTab.jade, Number(param2) || 0);
}

export default {
  packets: () => [ShopN.I, SecretMall.I],
  routes: {
    [FUNCTION.shop]: followLink,
    [ShopFn.mysteryShop]: () => (SecretMall.I.isOpen ? openMall(ShopTab.mystery) : MsgToast.Show('活动暂未开启')),
  },
} satisfies Feature;
