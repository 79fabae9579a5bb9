import { GmMgr } from '#m/mgr/GmMgr';
import { HearBeat } from '#m/net/HearBeat';
import type { HeadlessGame } from './HeadlessGame';
import { type State, stateOfSingles } from './singles';

const SETTLED_SECONDS = 6;
/** What the framework holds of the page and of time, and what is drawn. */
const OWN_BUSINESS =
  /^(static )?(MapMgr|TTimer|MapCfg|LoginPacketModel|NetMgr|OpenRequests|GuideM|Untold|Reports)\.|^RDM\._map\.\d+\.childArray|^BagM\.rules|Fight_?Value$|\.Fv$|\.FV$/;

/** What the client holds at the end of a road, but a login tells otherwise: it has missed something on the way. */
export async function missedByClient(game: HeadlessGame): Promise<string[]> {
  if (GmMgr.current?.loginUI !== null || !game.player.isOnline) return [];
  await game.pass(SETTLED_SECONDS);
  const before = stateOfSingles();
  const [first, second] = [await afterLogin(game), await afterLogin(game)];
  return [...before].flatMap(([at, value]) => {
    if (OWN_BUSINESS.test(at)) return [];
    const now = first.get(at);
    // What differs between two logins changes by itself.
    const isMissed = now !== undefined && now !== value && now === second.get(at);
    return isMissed ? [`${at}: ${value}, and after a login ${now}`] : [];
  });
}

async function afterLogin(game: HeadlessGame): Promise<State> {
  HearBeat.comeBack();
  await game.until('the next login', () => GmMgr.current?.loginUI);
  await game.inGame();
  await game.pass(SETTLED_SECONDS);
  return stateOfSingles();
}
