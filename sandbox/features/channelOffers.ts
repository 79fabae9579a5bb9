/*
 * Serves the offers that depend on the channel a player comes through. The visit's query decides
 * whether live-stream tasks and red packets exist for the player, and the entrances and messages
 * read those flags. Bought packets and claimed tasks are kept beside the flags, while the
 * subscription and follow rewards are marked in the player's attributes. Red packets follow the
 * charge hooks: one refuses a repeated purchase, the other records it and sends the remaining
 * list.
 */
import { rowsOf } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { inGreen } from '#m/uts/tints';
import { ActFn } from '#s/m/activy/ids';
import { ENTRANCE_KIND } from '#s/m/activy/kinds';
import { LiveStatus } from '#s/m/pt/ids';
import {
  activity,
  attrs,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { SUBSCRIPTION_PRIZE } from '#table/channelOffers';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';

const FOLLOW_ACT = 119_441;
/**
 * One text serves both the preview and the grant, so what is shown and what is given cannot drift
 * apart.
 */
const FOLLOW_PRIZE = `${ITEM.jade}:88|${ITEM.goldChest}:1|${ITEM.pearl}:2`;
const FOLLOW_WORDS = `关注公众号${inGreen('【仙途小筑】')}，开服预告、礼包码与攻略，第一时间送到你手中。关注后重新登录，即可领取关注豪礼。`;
/**
 * Whether a task is met is fixed here, so the third one stays unmet and cannot be claimed.
 */
const LIVE_TASKS = [
  { id: 1, title: '进入直播间', isMet: true },
  { id: 2, title: '观看直播5分钟', isMet: true },
  { id: 3, title: '观看直播30分钟', isMet: false },
];

const channel = slice(() => ({
  hasLive: false,
  hasPackets: false,
  bought: new Set<number>(),
  liveClaims: new Set<number>(),
}));

const packetOf = (goodsId: number | undefined) =>
  rowsOf(tables.Cfg_QQRedPkg).find(({ GoodsId }) => GoodsId === goodsId);

function tellPackets(player: Player): void {
  const { hasPackets, bought } = channel(player);
  // Players without the flag get no message at all. The list holds what can still be bought: with
  // packet 2 bought out of 1, 2 and 3, it is 1 and 3.
  if (hasPackets)
    player.send(ProtoId.S2CRedBag_ID, {
      Ids: rowsOf(tables.Cfg_QQRedPkg).flatMap(({ Id }) => (bought.has(Id) ? [] : Id)),
    });
}

function liveTasksOf(player: Player) {
  return LIVE_TASKS.map(({ id, title, isMet }) => {
    const open = isMet ? LiveStatus.claimable : LiveStatus.notMet;
    // A recorded claim outranks the fixed state, which is what stops a task from being claimable
    // twice.
    return { id, title, status: channel(player).liveClaims.has(id) ? LiveStatus.claimed : open };
  });
}

/**
 * The login data travel as JSON text inside the query, and the visit handler searches that text
 * for the channel's name.
 */
const viaKit = (title: string, login: object) => ({ title, query: { veteran: 1, kitLogin: JSON.stringify(login) } });

/** What only some channels offer: a subscription, the official account, red packets and live-stream tasks. */
export default feature({
  client: 's/m/pt',
  visits: [
    viaKit('Channel: not yet subscribed', { ext: { channel_name: 'vesk', veskNews: 0 } }),
    viaKit('Channel: follows the official account', { focus: 1 }),
    viaKit('Channel: red packets for recharges', { ext: { channel_name: 'qq' } }),
    { title: 'Channel: live-stream tasks', query: { veteran: 1, shell: 'wechat' } },
  ],
  activities: [
    activity({
      ActId: FOLLOW_ACT,
      Type: ENTRANCE_KIND.follow,
      Name: '关注有礼',
      container: GROUP.more,
      functionId: ActFn.activities,
      // The entrance goes away once the follow reward has been marked as received.
      when: (player) => !attrs(player).MpFocusReward,
    }),
    activity({
      ActId: ENTRANCE_KIND.liveTasks,
      Type: ENTRANCE_KIND.liveTasks,
      Name: '直播任务',
      area: 3,
      functionId: ActFn.activities,
      when: (player) => channel(player).hasLive,
    }),
  ],
  onVisit(player, { shell, live, kitLogin = '' }) {
    Object.assign(channel(player), {
      hasLive: shell === 'wechat' || Boolean(live),
      hasPackets: /"channel_name":\s*"qq"/.test(kitLogin),
    });
  },
  onLogin: tellPackets,
  // Purchases are stored by packet Id while a charge names a GoodsId, hence the lookup. Goods that
  // belong to no packet are looked up as 0.
  refusesCharge: (player, { GoodsId }) =>
    channel(player).bought.has(packetOf(GoodsId)?.Id ?? 0) ? TAG.noTimes : TAG.done,
  onCharged(player, _yuan, goods) {
    const packet = packetOf(goods?.GoodsId);
    // Charges for other goods pass through here as well and must leave the packets alone.
    if (!packet) return;
    channel(player).bought.add(packet.Id);
    tellPackets(player);
  },
  web: {
    '/kit/liveTasks': liveTasksOf,
    '/kit/claimLiveTask'(player, { fields }) {
      // A function, because the task is read twice: once to decide on the claim, and again for the
      // reply, which then shows the new status. The id is converted to a number because the
      // comparison is strict. An unknown id is answered with an empty object.
      const find = () => liveTasksOf(player).find(({ id }) => id === Number(fields.id));
      const task = find();
      if (task?.status === LiveStatus.claimable) {
        channel(player).liveClaims.add(task.id);
        grant(player, tables.Cfg_XCXTask[task.id]?.Prize);
      }
      return find() ?? {};
    },
  },
  answers: {
    C2SOpenVeskMsg: (player, { Open }) => setAttrs(player, { VeskMsg: Open }),
    C2SGetVeskPrize(player) {
      // Needs an open subscription and pays once; a request that fails either condition changes
      // nothing and gets no answer.
      if (!attrs(player).VeskMsg || attrs(player).VeskPrize) return;
      setAttrs(player, { VeskPrize: 1 });
      grant(player, SUBSCRIPTION_PRIZE);
    },
    C2SGetMpFocusInfo(_player, _, respond) {
      const ImgReward = String2Items(FOLLOW_PRIZE).map(({ id, num }) => ({ ItemId: id, ItemNum: num }));
      respond({ ImgReward, ImgName: 'account', Desc: FOLLOW_WORDS });
    },
    C2SMpFocusReward(player) {
      if (!isRunning(player, FOLLOW_ACT)) return;
      setAttrs(player, { MpFocusReward: 1 });
      grant(player, FOLLOW_PRIZE);
    },
  },
});
