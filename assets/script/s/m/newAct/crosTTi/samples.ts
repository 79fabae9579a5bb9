import type { Samples } from '#m/ui/samples';
import { MatchTab } from '#s/m/arena/hubTabs';
import { MatchP } from '#s/m/arena/v/MatchP';
import { croTTiM } from './croTTiM';
import { croTTiN } from './croTTiN';
import { TTiBZ } from './v/lineUp/TTiBZ';
import { TTiRank } from './v/TTiRank';
import { TTiRecord } from './v/TTiRecord';

const query = { veteran: 1 };
const partners = { ...query, kids: 1, heroes: 1, beasts: 1, mecha: 2, dragon: 'summoned', merged: 1, ladder: 'set' };
const open = () => MatchP.Show(MatchTab.ladder);

const topThree = () => (croTTiM.I.PanelInfo?.Targets ?? []).slice(0, 3).map((who, at) => ({ ...who, NowRank: at + 1 }));

export default {
  TTiUI: { query, open },
  TTiUIAhead: { query: { ...query, now: '2025-05-31T00:00' }, open },
  TTiUIPreparing: { query: { ...query, now: '2025-05-29T00:00' }, open },
  TTiUIOver: { query: { ...query, now: '2025-05-26T00:00' }, open },
  TTiSwept: { query, open: () => croTTiN.I.CSTTSweep() },
  TTiBZ: { query: partners, open: () => TTiBZ.Show(0, 0) },
  TTiBZSkins: { query: partners, open: () => TTiBZ.Show(0, 6) },
  TTiRank: { query, open: () => TTiRank.Show(0) },
  TTiRankPrizes: { query, open: () => TTiRank.Show(1) },
  TTiRecord: { query: { ...query, ladder: 'set' }, open: () => TTiRecord.Show() },
  TTiAD: { query, open: () => croTTiM.I.openNotice({ State: croTTiM.I.actStateInfo, Top: [] }) },
  TTiEndRnk: { query, open: () => croTTiM.I.openNotice({ State: croTTiM.I.actStateInfo, Top: topThree() }) },
} satisfies Samples;
