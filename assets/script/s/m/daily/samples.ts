/*
 * Lists the views of the daily window as samples, each with the query that prepares the player and
 * a function that opens it. Some open at once; others need data from the server first. Those
 * register a listener, start the request, and open or switch the view when the reply arrives.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { Msg } from '#types/proto';
import { DailyPage, DailyTab, FindKind } from './ids';
import { ShenVM } from './ShenVM';
import { ShenVN } from './ShenVN';
import { Daily } from './v/Daily';
import { RobRcd } from './v/escort/RobRcd';
import { RobSN } from './v/escort/RobSN';
import { SNPrey } from './v/escort/SNPrey';
import { SNRvg } from './v/escort/SNRvg';
import { FindUI } from './v/practice/FindUI';
import { offerOf } from './v/practice/offers';
import { PraOFd } from './v/practice/PraOFd';
import { TgsTip } from './v/practice/TgsTip';

const query = { veteran: 1 };
const escort = () => Daily.Show(DailyTab.activities, DailyPage.escort);
const trade = () => Daily.Show(DailyTab.activities, DailyPage.trade);

/** The page asks for the lists as it starts. */
function retrieval(toggle: number): void {
  // The empty object serves only as the owner of the handler, so that `remAll` can take it off
  // again and it acts on the first reply alone.
  const listener = {};
  E.I.addE(
    EId.On_XL_XL_DAT,
    () => {
      E.I.remAll(listener);
      Views.PracUI.of(Daily.I?.tabs[DailyTab.practice].children[0])?.changeTab(toggle);
    },
    listener,
  );
  // Opened last: the listener has to be in place before the page sends its request.
  Daily.Show();
}

function intercept(): void {
  const listener = {};
  E.I.addE(
    EId.On_S2CGetProtectPlayer,
    () => {
      E.I.remAll(listener);
      // Takes the fourth escort in the order of the map, so the field must hold at least four.
      RobSN.Show([...ShenVM.I.CyPIfMp.values()][3]);
    },
    listener,
  );
  ShenVN.I.askField();
}

function avenge(): void {
  const listener = {};
  E.I.addE(
    EId.On_S2CGetRobbedList,
    ({ List }) => {
      E.I.remAll(listener);
      // Needs at least one robbery in the list; the sample that calls this starts with `escort:
      // 'prize'`.
      SNRvg.Show(List[0]);
    },
    listener,
  );
  ShenVN.I.CSGtRo();
}

function findOne(): void {
  // Built by hand, so no reply has to be awaited. If `offerOf` yields nothing, no dialog opens.
  const offer = offerOf(new Msg.PracticeRemain({ TaskId: 2, Times: 5 }));
  if (offer) FindUI.Show(offer);
}

export default {
  Practi: { query, open: () => Daily.Show() },
  TgsTip: { query, open: () => TgsTip.Show(1) },
  ResFnd: { query, open: () => retrieval(2) },
  PraFnd: { query, open: () => retrieval(3) },
  FindUI: { query, open: findOne },
  PraOFd: { query, open: () => PraOFd.Show(220, 2, FindKind.resources) },
  ShenNv: {
    query,
    open: escort,
    except: [{ kind: 'overlap', at: 'walker', because: 'the escorts walk through the picture, behind its plates' }],
  },
  ShenNvRunning: { query: { ...query, escort: 'running' }, open: escort },
  PrtRwd: { query: { ...query, escort: 'prize' }, open: escort },
  RobRcd: { query: { ...query, escort: 'prize' }, open: RobRcd.Show },
  SNRvg: { query: { ...query, escort: 'prize' }, open: avenge },
  RobSN: { query, open: intercept },
  SNPrey: { query, open: SNPrey.Show },
  Trade: { query, open: trade },
  TradeRunning: { query: { ...query, trade: 'move' }, open: trade },
  TradeReward: { query: { ...query, trade: 'prize' }, open: trade },
} satisfies Samples;
