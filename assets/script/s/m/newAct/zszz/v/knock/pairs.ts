/** What the pages of the knock-out share. */
import type { Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import type { ZSShow } from '#types/proto';
import { FinState } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import { ZSFigIt } from './ZSFigIt';

const GREY_LINE = 'i/m/newAct/zszz/img_di_xianhuise';
const RATES_EVERY_MS = 10_000;

const shownZone = () => ZszzM.I.curRegionId;
/** What the pages of the own competition show, whichever zone the player looks at elsewhere. */
export const ownZone = () => ZszzM.I.myRegionId || shownZone();

export const pairsOf = (round: number, zone = shownZone()): RRPlayer[] => ZszzM.I.finals.getRRPlayers(zone, round);

/** The pairs of a round, and behind them those who sit it out. */
export function matchesOf(round: number, zone = shownZone()): RRPlayer[] {
  const pairs = pairsOf(round, zone);
  return [...pairs, ...ZszzM.I.finals.getByeData(round, pairs.length, zone)];
}

export const isWhole = (pair?: RRPlayer): pair is RRPlayer => Boolean(pair && pair.UserId > 0 && pair.UserIdB > 0);

/** Seat 0 is side A. */
export function sideOf(pair: RRPlayer | undefined, seat: number): [userId: number, show: ZSShow | null] {
  if (!pair) return [0, null];
  return seat === 1 ? [pair.UserIdB, pair.PlayerShowB] : [pair.UserId, pair.PlayerShow];
}

/** The line is lit, or grey. */
export function drawLine(line: Sprite, isLit: boolean): void {
  ZszzM.I.setSprite(line, isLit ? undefined : GREY_LINE);
}

/** Lights the ways of a round's winners. Each line serves so many places of the bracket, the first from `from` on. */
export function drawLines(lines: readonly Sprite[], round: number, places: number, from = 0, zone = shownZone()): void {
  const isShown = ZszzM.I.finals.getFinState(round) === FinState.FShow;
  const winners = isShown ? pairsOf(round, zone).flatMap(({ WinerIndex }) => (WinerIndex < 0 ? [] : [WinerIndex])) : [];
  const lit = new Set(winners.map((seed) => Math.floor((seed - from) / places)));
  for (const [at, line] of lines.entries()) drawLine(line, lit.has(at));
}

/** Keeps the support of the running round up to date while the view is there. Another round or zone is asked for at once. */
export function followSupport(view: CmpBse, zone = shownZone): void {
  let asked = '';
  const shown = () => `${zone()} ${ZszzM.I.finals.Round}`;
  const ask = () => {
    asked = shown();
    ZszzM.I.finals.sendSupportRate(zone(), ZszzM.I.finals.Round);
  };
  ask();
  view.every(RATES_EVERY_MS, ask);
  E.I.addE(EId.On_GainstInfo, () => asked === shown() || ask(), view);
}

/** The fights of a pairing are listed at a place that scrolls away. */
export function closeReportOnScroll(list: List): void {
  list.node.on('scrolling', () => ZSFigIt.isShown && E.I.onE(EId.On_CloseReport));
}
