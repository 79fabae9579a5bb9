/*
 * Compares three snapshots of the models' state: of a new role in a game of its own, of a veteran
 * who has opened the windows, and of a new role that logs in after that veteran in the same game.
 * The first game is closed before the second is created.
 */
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HeadlessGame, quietly } from '../headless/HeadlessGame';
import { type State, stateOfSingles } from '../headless/singles';
import type { Finding } from './Finding';

const LOBBY_SECONDS = 3;
const BETWEEN_WINDOWS_SECONDS = 0.1;
const MOST_TOLD = 20;

/** Fills the models as a veteran, lets a new account log in without a new page, and looks for what stayed of the first. */
export async function changeAccount(): Promise<Finding[]> {
  const untouched = await playNewRole();
  const game = await HeadlessGame.create();
  try {
    await game.open(quietly({ veteran: 1 }));
    await game.inGame();
    await openEverything(game);
    const first = stateOfSingles();
    game.player.slices.clear();
    // The world has to be that of a new role before the exit event is sent, because the login
    // after it must lead to role creation, where `begin` taps.
    game.player.world.visit({ ...Object(quietly({ new: 1 })), player: game.player.name });
    E.I.onE(EId.On_exitGame_close);
    await begin(game);
    // If a new role has 0 and the veteran had 50, a 50 now is reported, but a 3 is not. Values
    // that both had alike prove nothing and are left out.
    const stayed = [...stateOfSingles()].filter(
      ([at, value]) => untouched.get(at) !== value && first.get(at) === value,
    );
    return stayed.slice(0, MOST_TOLD).map(([at, value]) => ({
      kind: 'left',
      where: 'the next account',
      what: `${at} is still ${value}`,
    }));
  } finally {
    await game.close();
  }
}

async function playNewRole(): Promise<State> {
  const game = await HeadlessGame.create();
  try {
    await game.open(quietly({ new: 1 }));
    await begin(game);
    return stateOfSingles();
  } finally {
    await game.close();
  }
}

/**
 * Shared by both new roles, so that their snapshots are taken after the same steps and the same
 * wait.
 */
async function begin(game: HeadlessGame): Promise<void> {
  await game.tap('CreateRole/BtnStart');
  await game.inGame();
  await game.pass(LOBBY_SECONDS);
}

/** Many models are filled only when their window asks. */
async function openEverything(game: HeadlessGame): Promise<void> {
  for (const id of Object.keys(Config.I.Cfg_Client_Func_Data).map(Number)) {
    if (!Link.I.serves(id)) continue;
    Link.I.To(id);
    await game.pass(BETWEEN_WINDOWS_SECONDS);
  }
  // Gives the answers to the last windows time to fill their models before the snapshot.
  await game.pass(LOBBY_SECONDS);
}
