import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { openDialog, openSmall } from '#s/m/match/com/v/contestants';
import { AreRst } from '#s/m/match/jjc/v/AreRst';
import { KingM } from '#s/m/match/king/KingM';
import { KingN } from '#s/m/match/king/KingN';
import { WMatch } from '#s/m/match/king/v/WMatch';
import { MatchTab } from './hubTabs';
import { PeakNotice } from './topCpt/ids';
import { TopCpN } from './topCpt/TopCpN';
import { JCRwd } from './topCpt/v/JCRwd';
import { TCPair } from './topCpt/v/TCPair';
import { TCStat } from './topCpt/v/TCStat';
import { TCTip } from './topCpt/v/TCTip';
import { KFWZ } from './v/king/KFWZ';
import { WZZBRd } from './v/king/WZZBRd';
import { WZZBRk } from './v/king/WZZBRk';
import { MatchP } from './v/MatchP';

const query = { veteran: 1, arenaRank: 60, stars: 41, matches: 7, now: '2025-06-04T12:00' };
const at = (time: string) => ({ ...query, peak: 'in', now: `2025-06-${time}` });
const { Close, Close_Cancel_Confirm } = MsgBoxBtnType;
const peak = () => MatchP.Show(MatchTab.peak);

function showMatch(): void {
  const opener = {};
  E.I.addE(
    EId.On_S2CKingMatch,
    (reply) => {
      E.I.remAll(opener);
      WMatch.Show(reply);
    },
    opener,
  );
  KingN.I.C2SKingMatch();
}

function showHall(): void {
  const opener = {};
  E.I.addE(
    EId.On_NBAFrame,
    (hall) => {
      E.I.remAll(opener);
      openSmall('topCpt/TCMRT', '名人堂', Close, hall);
    },
    opener,
  );
  TopCpN.I.CSNFra();
}

export default {
  Compet: { query, open: () => MatchP.Show() },
  JJCRk: { query, open: () => openSmall('compet/JJCRk', '竞技排行', Close) },
  RkGift: { query, open: () => openSmall('compet/RkGift', '排名奖励', Close) },
  AreRst: {
    query,
    open: () =>
      AreRst.Show({ IsWin: 1, HonorPrize: 20, Coin1Prize: 5000, Coin4Prize: 5, HistoryRank: 50, NowRank: 20 }),
  },
  WZZB: { query, open: () => MatchP.Show(MatchTab.king) },
  // Its own visit, since the overlay goes on into a fight.
  WMatch: { query: { ...query, matches: 6 }, open: showMatch },
  WBuyTp: { query, open: () => openSmall('wzzb/WBuyTp', '提示', Close_Cancel_Confirm) },
  WZTop: { query, open: () => openDialog('wzzb/WZTop', '最强王者') },
  KRank: { query, open: () => openDialog('wzzb/KRank', '当前排行') },
  KLevel: { query, open: () => openDialog('wzzb/KLevel', '段位大奖') },
  WZRkRd: { query, open: () => openSmall('wzzb/WZRkRd', '奖励', Close, { Sort: 2 }, KingM.I.getKingRank(90).cfg) },
  KFWZ: { query, open: () => KFWZ.Show() },
  WZZBRd: { query, open: () => WZZBRd.Show() },
  WZZBRk: { query, open: () => WZZBRk.Show() },
  TopCpt: { query, open: peak },
  TCAuto: { query, open: () => openSmall('topCpt/TCAuto', '比赛托管', Close_Cancel_Confirm) },
  TCMRT: { query, open: showHall },
  JCRwd: { query, open: () => JCRwd.Show(0) },
  TCTip: { query: { ...query, now: '2025-06-07T20:02' }, open: () => TCTip.Show() },
  TCBat: {
    query: { ...query, now: '2025-06-07T20:02', map: 2410 },
    look: ['TCBat'],
    except: [{ kind: 'leak', at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' }],
    open: () => {},
  },
  TCPair: { query: at('08T12:00'), open: () => TCPair.Show(3) },
  TCStat: { query: at('08T23:00'), open: () => TCStat.Show(PeakNotice.over, Now()) },
  TCMach: { query: at('08T20:01'), open: peak },
  TopCptOver: { query: at('08T23:00'), open: peak },
} satisfies Samples;
