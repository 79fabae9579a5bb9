import { EntrustKind, EntrustState } from '#s/m/com/entrust/ids';
import {
  amountsOf,
  appoint,
  attrs,
  feature,
  matchesFor,
  NEIGHBOURS,
  type Player,
  person,
  postMail,
  slice,
  TAG,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';

interface Commission {
  EntrustId: number;
  kind: EntrustKind;
  userId: number;
  times: number;
  target: number;
  isRunning: boolean;
}

const LISTED = 8;
const MOST_TAKEN = 3;
const MOST_POSTED = 10;
const DONE_AFTER = 120;
const TAKEN_AFTER = 15;

const state = slice(() => ({
  all: [] as Commission[],
  /** By commission id. */
  posted: new Map<number, number>(),
  pushes: new Map<number, number>(),
}));

const todayOf = (player: Player, id: number) => state(player).all.filter(({ EntrustId }) => EntrustId === id);
const runningOf = (player: Player, id: number) => todayOf(player, id).filter(({ isRunning }) => isRunning);
const takenOf = (player: Player, id: number) => runningOf(player, id).filter(({ kind }) => kind === EntrustKind.taken);

function entryOf({ kind, userId, times, isRunning }: Omit<Commission, 'EntrustId' | 'target'>) {
  const { Nick, WorldName, FightValue, Show_Head, Show_HeadFrame } = person(userId);
  const user = {
    UserId: userId,
    Nick,
    World: WorldName,
    Fv: FightValue,
    ShowHead: Show_Head,
    ShowHeadFrame: Show_HeadFrame,
  };
  const state = isRunning ? EntrustState.running : EntrustState.free;
  return { EntrustType: kind, EntrustState: state, EntrustTimes: times, LeftTimes: times, user };
}

const rulesFor = (player: Player, id: number) => player.world.rules('entrusted')[id];

/** Those with whom the player has no running commission. On the wall, each is met once a day. */
function freePeople(player: Player, id: number, onWall = false) {
  const busy = (onWall ? todayOf : runningOf)(player, id).map(({ userId }) => userId);
  const near = matchesFor(2 * attrs(player).FightValue, LISTED, NEIGHBOURS).filter(
    ({ UserId }) => !busy.includes(UserId),
  );
  return near.map(({ UserId }) => ({
    kind: EntrustKind.given,
    userId: UserId,
    times: 1 + (UserId % 3),
    isRunning: false,
  }));
}

function begin(player: Player, terms: Omit<Commission, 'isRunning'>): void {
  const commission = { ...terms, isRunning: true };
  const { EntrustId, userId, target, times } = terms;
  const others = state(player).all.filter((old) => old.EntrustId !== EntrustId || old.userId !== userId);
  state(player).all = [...others, commission];
  appoint(player, DONE_AFTER, () => {
    if (!state(player).all.includes(commission)) return;
    commission.isRunning = false;
    const { Nick } = person(userId);
    const goods = amountsOf(rulesFor(player, EntrustId)?.prize?.(player, target), times);
    if (goods.length)
      postMail(player, { title: '委托完成', text: `你与${Nick}之间的委托已经完成，请查收奖励。`, goods });
    player.send(ProtoId.S2CEntrustUptData_ID, { EntrustId, Entry: entryOf(commission) });
    if (commission.kind === EntrustKind.given) player.send(ProtoId.S2CEntrustResponse_ID, { EntrustId, Nick });
  });
}

function takeFromWall(player: Player, EntrustId: number): void {
  const times = state(player).posted.get(EntrustId);
  const [taker] = freePeople(player, EntrustId, true);
  if (!times || !taker) return;
  state(player).posted.delete(EntrustId);
  begin(player, { EntrustId, kind: EntrustKind.given, userId: taker.userId, times, target: 0 });
  tellOwn(player, EntrustId);
}

const tellOwn = (player: Player, EntrustId: number) =>
  player.send(ProtoId.S2CGetMyEntrustList_ID, { EntrustId, List: runningOf(player, EntrustId).map(entryOf) });

/** Commissions for any feature: the neighbours take the player's, and post their own on the wall. */
export default feature({
  client: 's/m/com/entrust',
  onNewDay(player) {
    state(player).all = state(player).all.filter(({ isRunning }) => isRunning);
  },
  answers: {
    C2SEntrustInfo(player, { EntrustId }, respond) {
      const { posted, pushes } = state(player);
      const own = {
        OnWall: posted.get(EntrustId),
        Taken: takenOf(player, EntrustId).length,
        Push: pushes.get(EntrustId),
      };
      respond({ EntrustId, ...own });
    },
    C2SGetEntrustWallList: (player, { EntrustId }, respond) =>
      respond({
        EntrustId,
        List: freePeople(player, EntrustId, true).map(entryOf),
      }),
    C2SGetMyEntrustList: (player, { EntrustId }) => tellOwn(player, EntrustId),
    C2SEntrustToWall(player, { EntrustId, EntrustTimes }, respond) {
      const Tag = EntrustTimes >= 0 && EntrustTimes <= MOST_POSTED ? TAG.done : TAG.failed;
      if (!Tag) state(player).posted.set(EntrustId, EntrustTimes);
      // Whoever posts one is often about to leave.
      appoint(player, TAKEN_AFTER, () => takeFromWall(player, EntrustId));
      respond({ Tag, EntrustId });
    },
    C2SReceiveEntrust(player, { EntrustId, UserId }, respond) {
      const offer = freePeople(player, EntrustId, true).find(({ userId }) => userId === UserId);
      const mayTake = offer && takenOf(player, EntrustId).length < MOST_TAKEN;
      if (mayTake) begin(player, { ...offer, EntrustId, kind: EntrustKind.taken, target: 0 });
      respond(mayTake ? { EntrustId } : { Tag: offer ? TAG.noTimes : TAG.failed });
    },
    C2SCancelEntrust(player, { EntrustId, UserId }, respond) {
      const ended = runningOf(player, EntrustId).find(({ userId }) => userId === UserId);
      state(player).all = state(player).all.filter((each) => each !== ended);
      if (ended?.target) rulesFor(player, EntrustId)?.giveBack?.(player, ended.target);
      respond(ended ? { EntrustId } : { Tag: TAG.failed });
    },
    C2SEntrustRed(player, { EntrustId, Push }, respond) {
      state(player).pushes.set(EntrustId, Push);
      respond({ EntrustId });
    },
    C2SEntrustList(player, { EntrustId }, respond) {
      const List = [...runningOf(player, EntrustId), ...freePeople(player, EntrustId)].map(entryOf);
      respond({ EntrustId, List });
    },
    C2SEntrustReq(player, { EntrustId, Target, UserId }, respond) {
      const isFree = freePeople(player, EntrustId).some(({ userId }) => userId === UserId);
      const Tag = isFree ? (rulesFor(player, EntrustId)?.take?.(player, Target) ?? TAG.done) : TAG.failed;
      if (!Tag) begin(player, { EntrustId, kind: EntrustKind.given, userId: UserId, times: 1, target: Target });
      respond({ Tag, EntrustId });
    },
  },
});
