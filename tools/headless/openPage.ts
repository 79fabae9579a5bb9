import { stage } from '#engine';
import { Config } from '#m/cfg/Config';
import { StartData } from '#m/lgn/StartData';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HearBeat } from '#m/net/HearBeat';
import { Game } from '#m/sdk/Game';
import { GameRecord } from '#m/sdk/GameRecord';
import { host } from '#m/sdk/host';
import { dropPage } from '#m/uts/single';
import { BlobPipe } from '#page/BlobPipe';
import { openFirstScene } from '#page/firstScene';
import { page } from '#page/page';
import { startPage } from '#page/startPage';
import enterPackage from '#s/reg/entry';
import type { Player } from '#sandbox/feature';
import type { Arrivals } from './Arrivals';
import { Line } from './Line';
import type { Parts } from './parts';
import { Swaps } from './Swaps';
import type { Weather } from './Weather';
import type { Web } from './Web';

interface Surroundings {
  parts: Parts;
  player: Player;
  web: Web;
  arrivals: Arrivals;
  weather: Weather;
  /** The browser's local storage, which outlives the page. */
  stored: Map<string, string>;
  /** The page wants to be left for itself, or for this query. */
  navigate(query: URLSearchParams): void;
}

/**
 * One page, from the platform kit's login on. Only the downloads of scripts and containers are left out: the modules
 * are here already, and the tables come from the build. Gives the function that closes the page.
 */
export async function openPage(
  { parts, player, web, arrivals, weather, stored, navigate }: Surroundings,
  query: URLSearchParams,
) {
  const swaps = new Swaps();
  const known = new Set(Object.keys(globalThis));
  const events = new EventTarget();
  let isOpen = true;
  swaps.set(globalThis, {
    addEventListener: events.addEventListener.bind(events),
    removeEventListener: events.removeEventListener.bind(events),
    dispatchEvent: events.dispatchEvent.bind(events),
    ...web.globals(() => isOpen),
    WebSocket: class extends Line {
      constructor() {
        super(player, arrivals, (answer) => weather.loses(answer));
      }
    },
    location: Object.assign(new URL(`http://localhost/?${query}`), {
      reload: () => navigate(query),
      assign: (address: string) => navigate(new URL(address, location.href).searchParams),
    }),
    navigator: { userAgent: 'headless', maxTouchPoints: 0, clipboard: { writeText: async () => {} } },
    scrollTo() {},
    localStorage: storageOver(stored),
    sessionStorage: storageOver(new Map()),
  });
  swaps.set(BlobPipe, { loadScriptFromUrl: (_address: string, onRun: () => void) => onRun() });
  swaps.set(Game.prototype, { getScript: (_address: string, onRun: () => void) => queueMicrotask(onRun) });
  swaps.set(StartData.prototype, {
    async load() {
      // The sandbox's: one of its own would compile every message's reader anew for each page.
      Config.I.protocol = parts.protocol;
      if (!Config.I.inited) Config.I.load({ Items: { ...parts.tables } });
      ResMgr.I.actionResMap = parts.actorSheets;
      E.I.onE(EId.On_Config_init);
      return true;
    },
  });

  forgetGame();
  for (const install of parts.standIns) install();
  if (host.MiniGame) host.MiniGame.loadSubPackage = (_name, onLoaded) => queueMicrotask(onLoaded);
  if (host.RunM) {
    host.RunM.getLocalScript = (_name, onRun) => queueMicrotask(onRun);
    host.RunM.getScript = (_base, _name, _version, onRun) => queueMicrotask(onRun);
  }
  page.boot = async () => {
    openFirstScene();
    enterPackage(parts.features);
  };
  await startPage();

  return () => {
    isOpen = false;
    forgetGame();
    swaps.restore();
    for (const name of Object.keys(globalThis)) if (!known.has(name)) Reflect.deleteProperty(globalThis, name);
  };
}

function storageOver(stored: Map<string, string>) {
  return {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  };
}

function forgetGame(): void {
  stage.clear();
  Object.assign(GameRecord, { instance: undefined });
  // Reading the tables is half of a login, and the next page would read the same.
  dropPage(Config);
  Object.assign(E.I, new E());
  HearBeat.canSendMsg = true;
}
