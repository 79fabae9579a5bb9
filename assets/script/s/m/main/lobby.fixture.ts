/** The main screen on the real root and layouts, with a clock that the test turns and no server. */

import { onTestFinished, vi } from 'vitest';
import { Component, type Node, registerComponents, stage, touches } from '#engine';
import { prefabOf, use } from '#engine/markup';
import { Row } from '#kit';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import type { MapRow } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { DOUBLE_TAP } from '#m/ui/Taps';
import { settle, showRoot } from '#tests/support/screen';
import { type MessageId, Msg, type S2CBattlefieldReport } from '#types/proto';
import feature from './feature';

export const FIELD = 1;

/** A view of another feature, which remembers what it was told. */
export class Guest extends Component {
  told: unknown[] = [];

  upUi(data: unknown = 'shown'): void {
    this.told.push(data);
  }

  clsTimeOut(): void {
    this.told.push('stopped');
  }
}

interface Setting {
  role?: Partial<RoleAttrs>;
  /** Layouts of other features that are to exist. */
  guests?: RegExp;
  plugIn?(): void;
}

export async function showLobby({ role, guests, plugIn }: Setting = {}) {
  await showRoot();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });
  const send = vi.spyOn(NetMgr.I, 'sendMessage').mockReturnValue();
  vi.spyOn(Report.I, 'Send').mockReturnValue();
  const toasts: string[] = [];
  for (const show of ['Show', 'ShowWithColor'] as const) {
    vi.spyOn(MsgToast, show).mockImplementation((text: string) => void toasts.push(text));
  }
  if (guests) provideGuests(guests);
  feature.models();
  Game.I.ServerOpenAge = 30;
  setRole({ RoleId: 1, Level: 1, Nick: '云游散人', OpenFunc: '', ...role });
  MapCfg.I.currentMap = Config.I.Cfg_Map_Data[FIELD] ?? null;
  plugIn?.();
  for (const show of Object.values(feature.mainViews)) show();
  // The root, the layer in it, the layer's views, the tip in one of them.
  // Quickly, since its automatic fight begins after a few seconds.
  for (let depth = 0; depth < 4; depth++) await settle(0.4);
  const sent = <M>(id: MessageId<M>) => send.mock.calls.filter(([sentId]) => sentId === id).map(([, body]) => body);
  return { sent, toasts };
}

function provideGuests(paths: RegExp): void {
  registerComponents({ Guest });
  const guest = prefabOf(Row({ name: 'guest', size: [120, 150], with: [use(Guest)] }));
  const real = ResMgr.I.getPrefab.bind(ResMgr.I);
  vi.spyOn(ResMgr.I, 'getPrefab').mockImplementation((path, arrived, ...rest) =>
    paths.test(path) ? void arrived?.call(rest[0], guest, undefined) : real(path, arrived, ...rest),
  );
}

export function setRole(changes: Partial<RoleAttrs>): void {
  RoleM.I.setUserInfo(toAttrLists(changes));
}

export function pass(seconds: number): void {
  vi.advanceTimersByTime(seconds * 1000);
  stage.advance(seconds);
}

export function enterMap(MapId: number, row: Partial<MapRow> = {}): void {
  MapCfg.I.currentMap = { ...(Config.I.Cfg_Map_Data[FIELD] as MapRow), MapType: 2, MapId, ...row };
  E.I.onE(EId.On_ChangeMap_Start, new Msg.S2CChangeMap({ MapId }));
}

export function startFight(fields: Partial<S2CBattlefieldReport> = {}): S2CBattlefieldReport {
  const report = new Msg.S2CBattlefieldReport(fields);
  RoleM.I.isFighting = true;
  E.I.onE(EId.On_FIGHT_STAR, report);
  return report;
}

export function endFight(): void {
  RoleM.I.isFighting = false;
  E.I.onE(EId.On_FIGHT_END);
}

/** The last node of that name that is on screen. */
export function shown(name: string): Node | undefined {
  let found: Node | undefined;
  GmMgr.I.node.walk((node) => {
    if (node.name === name && node.activeInHierarchy) found = node;
  });
  return found;
}

export function tap(name: string): void {
  const node = shown(name);
  if (!node) throw new Error(`"${name}" is not on screen`);
  stage.advance(DOUBLE_TAP);
  touches.tap(node);
}

/** The payloads of an event from now on. */
export function heard<Payload extends unknown[]>(id: EventId<Payload>): Payload[] {
  const payloads: Payload[] = [];
  E.I.addE(id, (...values) => payloads.push(values), payloads);
  onTestFinished(() => E.I.remAll(payloads));
  return payloads;
}

/** Gives functions that the sample tables lack a row without limits, until the test ends. */
export function addFunctions(...ids: number[]): void {
  const rows = Config.I.Cfg_Client_Func_Data;
  for (const Id of ids) Object.assign(rows, { [Id]: { ...rows[1], Id, FuncId: Id, UI: Id } });
  onTestFinished(() => {
    for (const id of ids) Reflect.deleteProperty(rows, id);
  });
}
