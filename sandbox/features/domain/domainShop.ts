/** The divine domain's shop. */

import { lotShop } from '#sandbox/lotShop';
import { amountsOf, feature, type Player, rowsOf, setAttrs, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { giveBuff } from './member';
import { grantAloud } from './rewards';
import { isFought, mayEnter } from './season';

/** An item that gives a buff works at once. */
function deliver(player: Player, goods: string): void {
  for (const gain of amountsOf(goods)) {
    const buff = rowsOf(tables.Cfg_GodBuff_Data).find(({ Itmid }) => Itmid === gain.IId);
    if (!buff) grantAloud(player, [gain]);
    for (let each = 0; buff && each < gain.N; each++) giveBuff(player, buff.BuffId);
  }
}

const { tellStock, buy, refresh } = lotShop({
  name: 'domainShop',
  rules: () => rowsOf(tables.Cfg_ShenyuShopCfg_Data)[0],
  rows: () => tables.Cfg_ShenyuShopGood_Data,
  refreshes: 'ShenyuShop_RefreshCount',
  isOpen: (player) => mayEnter(player) && isFought(player),
  deliver,
  tell: (player, stock) => player.send(ProtoId.S2CRandomShopOpen_ID, stock),
});

export default feature({
  client: 's/m/newAct/shenYu',
  onNewDay: (player) => setAttrs(player, { ShenyuShop_RefreshCount: 0 }),
  answers: {
    C2SRandomShopOpen: tellStock,
    C2SRandomShopBuy(player, { Id }, respond) {
      respond({ Tag: buy(player, Id) });
      tellStock(player);
    },
    C2SRandomShopRefresh(player, _, respond) {
      respond({ Tag: refresh(player) });
      tellStock(player);
    },
  },
});
