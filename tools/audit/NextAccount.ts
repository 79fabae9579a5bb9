import { Component, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { DAM } from '#m/mgr/DAM';
import { Link } from '#m/mgr/Link';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { madeSingles } from '#m/uts/single';
import { HeadlessGame, quietly } from '#tests/headless/HeadlessGame';
import type { Finding } from './Finding';

const LOBBY_SECONDS = 3;
const BETWEEN_WINDOWS_SECONDS = 0.1;
const DEEPEST = 5;
const MOST_TOLD = 20;

type State = Map<string, string>;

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
    game.player.world.visit({ ...Object(quietly({ new: 1 })), player: game.player.name });
    E.I.onE(EId.On_exitGame_close);
    await begin(game);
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
  await game.pass(LOBBY_SECONDS);
}

/** By path, every plain value that a single or its class holds. */
function stateOfSingles(): State {
  const state: State = new Map();
  // What belongs to the page: tables, pictures, and the bus with its empty lists.
  const met = new Set<unknown>([Config.I, ResMgr.I, DAM.I(), E.I]);
  const read = (value: unknown, path: string, depth: number): void => {
    if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') {
      state.set(path, String(value));
    }
    if (typeof value !== 'object' || value === null || met.has(value) || depth > DEEPEST) return;
    met.add(value);
    if (value instanceof Node || value instanceof Component) return;
    const parts = value instanceof Map || value instanceof Set ? [...value.entries()] : fieldsOf(value);
    for (const [key, part] of parts) read(part, `${path}.${String(key)}`, depth + 1);
  };
  for (const [type, instance] of madeSingles) {
    read(instance, type.name, 0);
    for (const [key, value] of fieldsOf(type)) read(value, `static ${type.name}.${key}`, 1);
  }
  return state;
}

/** Without the getters, which may make something. */
function fieldsOf(holder: object): [string, unknown][] {
  return Object.entries(Object.getOwnPropertyDescriptors(holder)).flatMap(([key, { enumerable, value }]) =>
    enumerable && value !== undefined ? [[key, value]] : [],
  );
}
