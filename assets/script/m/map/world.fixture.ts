/** A map scene on the real root, maps and figures, with a clock that the test turns and a server that it plays. */
import { onTestFinished, vi } from 'vitest';
import { stage, type Vec2 } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { terrainOf } from '#sandbox/features/map';
import { loadsDone } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { type C2SRoutePath, type MessageId, ProtoId } from '#types/proto';
import { type FieldMonster, type MapLife, mapLife } from './mapLife';
import { SceneMap } from './SceneMap';

export const FIELD = 1;

/** Without `makeLife` the map is empty, and `life` and `monsters` stand in for the figures. */
export async function showWorld(makeLife?: () => MapLife) {
  await showRoot();
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  const send = vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  RoleM.I.d.RoleId = 1;
  RoleM.I.d.Welcome = 1;
  const monsters: FieldMonster[] = [];
  const life = {
    initialization() {},
    lateUpdate() {},
    addCharacter() {},
    roleAttrChange() {},
    resetAllPos() {},
    resetAutoFightAimID() {},
    popUp() {},
    nextCell: (x, y) => ({ x, y }),
    fieldMonsters: () => monsters,
    cleanYWMonsters: vi.fn(),
    initMe: vi.fn(),
    hasEnemies: vi.fn(() => false),
    endBattle: vi.fn(),
  } satisfies MapLife;
  mapLife.current = makeLife?.() ?? life;
  onTestFinished(() => {
    mapLife.current = null;
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  const sent = <M>(id: MessageId<M>) => send.mock.calls.filter((call) => call[0] === id).map((call) => call[1] as M);
  const change = (MapId: number, { x, y }: Vec2 = terrainOf(MapId).start, Tag = 0) =>
    E.I.onNE(ProtoId.S2CChangeMap_ID, { MapId, X: x, Y: y, Tag });
  return {
    scene: SceneMap.create(),
    life,
    monsters,
    warn,
    sent,
    change,
    async enter(mapId: number, cell?: Vec2) {
      change(mapId, cell);
      await pass(0.2);
    },
    /** Answers a request for a route, the latest by default, as the sandbox would. */
    route({ MapId, FX, FY, TX, TY }: C2SRoutePath = sent(ProtoId.C2SRoutePath_ID).reverse()[0]) {
      const cells = terrainOf(MapId).route({ x: FX, y: FY }, { x: TX, y: TY });
      E.I.onNE(ProtoId.S2CRoutePath_ID, { MapId, Points: cells.flatMap(({ x, y }) => [x, y]) });
    },
  };
}

/** Lets frames, timers and loads go on together. */
export async function pass(seconds: number, eachFrame?: () => void, frameRate = 30): Promise<void> {
  for (let frames = Math.round(seconds * frameRate); frames > 0; frames--) {
    await loadsDone();
    vi.advanceTimersByTime(1000 / frameRate);
    stage.step(1 / frameRate);
    eachFrame?.();
  }
}

export function heard<Payload extends unknown[]>(id: EventId<Payload>) {
  const listener = vi.fn<(...values: Payload) => void>();
  const owner = {};
  E.I.addE(id, listener, owner);
  onTestFinished(() => E.I.remAll(owner));
  return listener;
}
