import { HOUR } from '#m/uts/timeUnits';
import { MYSTERY_ACTIVITY } from '#s/m/shop/ids';
import { refreshCost } from '#s/m/shop/RandomShop';
import {
  activity,
  attrs,
  drawApart,
  feature,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ProtoId, type RandomGoods } from '#types/proto';

const NEW_GOODS_EVERY = 4 * HOUR;

const shop = slice(() => ({ List: [] as RandomGoods[], NextTime: 0 }));
const rules = () => rowsOf(tables.Cfg_SecretMallCfg_Data)[0];

function restock(player: Player): void {
  const drawn = drawApart(
    luck(player, 'mysteryShop'),
    rowsOf(tables.Cfg_SecretMall_Data),
    rules().Places,
    (row) => row.Weight,
  );
  shop(player).List = drawn.map(({ Id }) => ({ Id, Bought: false }));
}

function tellStock(player: Player): void {
  const now = secondsOf(player);
  if (shop(player).NextTime <= now) {
    shop(player).NextTime = now - (now % NEW_GOODS_EVERY) + NEW_GOODS_EVERY;
    restock(player);
  }
  player.send(ProtoId.S2CSecretMallOpen_ID, shop(player));
}

function buy(player: Player, id: number): number {
  const [place, row] = [shop(player).List.find(({ Id }) => Id === id), tables.Cfg_SecretMall_Data[id]];
  if (!isRunning(player, MYSTERY_ACTIVITY)) return TAG.closed;
  if (!place || !row) return TAG.failed;
  const tag = place.Bought ? TAG.noTimes : pay(player, row.Price);
  if (tag) return tag;
  place.Bought = true;
  grant(player, row.Item);
  return TAG.done;
}

function refresh(player: Player): number {
  const made = attrs(player).SecretMallRe;
  if (!isRunning(player, MYSTERY_ACTIVITY)) return TAG.closed;
  if (made >= rules().MaxRefresh) return TAG.noTimes;
  const cost = refreshCost(rules(), made);
  const tag = cost ? pay(player, { IId: cost.id, N: cost.num }) : TAG.done;
  if (tag) return tag;
  setAttrs(player, { SecretMallRe: made + 1 });
  restock(player);
  return TAG.done;
}

export default feature({
  // Closed on Sundays.
  activities: [
    activity({ ActId: MYSTERY_ACTIVITY, Type: MYSTERY_ACTIVITY, Name: '神秘商店', repeats: 7, until: '7 00:00' }),
  ],
  onNewDay: (player) => setAttrs(player, { SecretMallRe: 0 }),
  answers: {
    C2SSecretMallOpen: tellStock,
    C2SSecretMallBuy(player, { Id }) {
      player.send(ProtoId.S2CSecretMallBuy_ID, { Tag: buy(player, Id) });
      tellStock(player);
    },
    C2SSecretMallRefresh(player) {
      player.send(ProtoId.S2CSecretMallRefresh_ID, { Tag: refresh(player) });
      tellStock(player);
    },
  },
});
