/** The divine domain's shop. */

import { isFought, mayEnter } from '#sandbox/domain/season';
import { lotShop } from '#sandbox/lotShop';
import { feature, rowsOf, setAttrs, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';

const { tellStock, buy, refresh } = lotShop({
  name: 'domainShop',
  rules: () => rowsOf(tables.Cfg_ShenyuShopCfg_Data)[0],
  rows: () => tables.Cfg_ShenyuShopGood_Data,
  refreshes: 'ShenyuShop_RefreshCount',
  // Both must hold: the player may enter the domain and the season is being fought.
  isOpen: (player) => mayEnter(player) && isFought(player),
  tell: (player, stock) => player.send(ProtoId.S2CRandomShopOpen_ID, stock),
});

export default feature({
  client: 's/m/newAct/shenYu',
  // This is the same attribute that lotShop is given as its refresh counter, so the count starts
  // again from zero each new day.
  onNewDay: (player) => setAttrs(player, { ShenyuShop_RefreshCount: 0 }),
  answers: {
    C2SRandomShopOpen: tellStock,
    C2SRandomShopBuy(player, { Id }) {
      player.send(ProtoId.S2CRandomShopBuy_ID, { Tag: buy(player, Id) });
      // The stock follows the Tag after a refused purchase too, so the client shows what is really
      // on offer.
      tellStock(player);
    },
    C2SRandomShopRefresh(player) {
      player.send(ProtoId.S2CRandomShopRefresh_ID, { Tag: refresh(player) });
      tellStock(player);
    },
  },
});
