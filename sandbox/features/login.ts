import { feature, type Player, slice } from '#sandbox/feature';
import { attrs, sendRole, setAttrs } from '#sandbox/features/role';
import { countVisit } from '#sandbox/features/task';
import { dayOf } from '#sandbox/services/days';
import { ProtoId } from '#types/proto';

const BAD_TOKEN = 1;

/** A player's standing with the servers. The sandbox keeps one role for each. */
export const account = slice((player) => ({
  id: String(player.id),
  sign: `sign-${player.name}`,
  /** The server on which the role stands; 0 while there is none. */
  roleServer: 1,
  visited: false,
  loggedIn: false,
  /** When set, the game server refuses the login with this reason. */
  ban: '',
}));

const ages = slice((player) => ({
  /** On which the ages hold. */
  day: dayOf(player),
  age: {
    ServerOpenAge: 30,
    UnionServerOpenAge: 30,
    MergeServerOpenAge: 0,
    WorldLevel: { WorldLevelOfToday: 60, WorldLevelOfWeek: 55, SWorldLevelOfToday: 65, SWorldLevelOfWeek: 60 },
  },
}));

/** On the player's day. Sent with the login data: change it before the login, or send it again with `sendServerAge`. */
export function serverAge(player: Player) {
  const known = ages(player);
  const { age } = known;
  const days = dayOf(player) - known.day;
  known.day += days;
  for (const name of days ? (['ServerOpenAge', 'UnionServerOpenAge', 'MergeServerOpenAge'] as const) : []) {
    if (age[name] > 0) age[name] = Math.max(1, age[name] + days);
  }
  return age;
}

export function sendServerAge(player: Player): void {
  player.send(ProtoId.S2CServerAge_ID, serverAge(player));
}

/** The game server's login and heartbeat. A player has a role unless the first visit was with `?new=1`. */
export default feature({
  client: 's/m/login',
  onVisit(player, query) {
    if (!account(player).visited && query.new === '1') account(player).roleServer = 0;
    account(player).visited = true;
  },
  onLeave(player) {
    account(player).loggedIn = false;
  },
  admits: (player, request) => request === 'C2SLogin' || account(player).loggedIn,
  answers: {
    C2SLogin(player, { AccountId, Token }, respond) {
      const state = account(player);
      const refusal = AccountId === state.id && Token === state.sign ? state.ban : '登录已过期，请重新登录';
      state.loggedIn = refusal === '';
      respond({ Tag: refusal ? BAD_TOKEN : 0, Msg: refusal, ServerTime: player.now() });
      if (refusal) player.close();
    },
    C2SLoginStart(player) {
      sendServerAge(player);
      // First, for a medal may rise by it: the client would tell of the power that this brings.
      player.quietly(() => countVisit(player));
      sendRole(player);
      player.runHooks('onLogin');
      player.send(ProtoId.S2CLoginDone_ID);
      player.runHooks('onEnter');
    },
    // From here on a real server shows the role to other players; the sandbox has none.
    C2SLoginEnd() {},
    C2SLogout: (player) => player.close(),
    C2SPing: (player, _, respond) => respond({ ServerTime: player.now() }),
    C2SNewStory(player) {
      if (!attrs(player).NewStory) setAttrs(player, { NewStory: 1 });
    },
    C2SWelcome: (player) => setAttrs(player, { Welcome: 1 }),
  },
});
