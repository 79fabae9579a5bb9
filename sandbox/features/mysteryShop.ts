import { MYSTERY_ACTIVITY } from '#s/m/shop/ids';
import { lotShop } from '#sandbox/lotShop';
import { activity, feature, isRunning, rowsOf, setAttrs, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';

const { tellStock, buy, refresh } = lotShop({
  name: 'mysteryShop',
  rules: () => rowsOf(tables.Cfg_SecretMallCfg_Data)[0],
  rows: () => tables.Cfg_SecretMall_Data,
  refreshes: 'SecretMallRe',
  isOpen: (player) => isRunning(player, MYSTERY_ACTIVITY),
  tell: (player, stock) => player.send(ProtoId.S2CSecretMallOpen_ID, stock),
});

export default feature({
  client: 's/m/shop',
  // Closed on Sundays.
  activities: [
    activity({ ActId: MYSTERY_ACTIVITY, Type: MYSTERY_ACTIVITY, Name: '神秘商店', repeats: 7, until: '7 00:00' }),
  ],
  onNewDay: (player) => setAttrs(player, { SecretMallRe: 0 }),
  answers: {
    C2SSecretMallOpen: tellStock,
    C2SSecretMallBuy(player, { Id }, respond) {
      respond({ Tag: buy(player, Id) });
      tellStock(player);
    },
    C2SSecretMallRefresh(player, _, respond) {
      respond({ Tag: refresh(player) });
      tellStock(player);
    },
  },
});
