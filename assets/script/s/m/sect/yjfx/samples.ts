import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples, Unopened } from '#m/ui/samples';
import { FuncType } from '#s/m/grade/FuncType';
import { GameRunTime } from '#s/reg/GameRunTime';
import { BOARDING_PRIZE } from '#table/swordRace';
import { Msg } from '#types/proto';
import { YjEnd } from './v/race/YjEnd';
import { Yjfx } from './v/race/Yjfx';
import { YjRslt } from './v/race/YjRslt';
import { YjStat } from './v/race/YjStat';
import { YjRank } from './v/YjRank';

const tuesday = (time: string, more = {}) => ({ veteran: 1, now: `2025-06-03T${time}`, ...more });
const aboard = { race: 'aboard' };
const own = () =>
  new Msg.ShowYJFXMatchData({ Rank: 1, Complete: true, JieSuan: true, UseTimes: 287, Distance: 360_000 });

/** The activities of that hour invite after the login. */
const uninvited =
  (open: () => unknown = () => {}) =>
  () => {
    E.I.onE(EId.On_Activity_Popup_End);
    return open();
  };

export const unopened: Unopened = {
  'p/m/sect/yjfx/com/YjBoss': 'it stands only while the own sword meets a boss, which the road test plays',
};

export default {
  YjfxMn: {
    query: tuesday('12:00'),
    open() {
      GameRunTime.I.ClearAll();
      Link.I.To(FuncType.YJFX);
    },
  },
  YjfxSignUp: { query: tuesday('20:05', aboard), look: ['Yjfx'], open: uninvited() },
  Yjfx: { query: tuesday('20:12', aboard), look: ['Yjfx'], open: uninvited() },
  YjYunG: { query: tuesday('20:05', aboard), look: ['YjYunG'], open: uninvited(() => Yjfx.I?.channel()) },
  YjPrp1: { query: tuesday('20:11', aboard), look: ['YJCptNode'], open: uninvited(() => Yjfx.I?.showHuDun()) },
  YjPrp2: { query: tuesday('20:11', aboard), look: ['YJCptNode'], open: uninvited(() => Yjfx.I?.showYuJian()) },
  YjRank: { query: tuesday('20:25'), open: uninvited(YjRank.show) },
  YjEnd: { query: tuesday('12:00'), open: () => YjEnd.show(own()) },
  YjStat: { query: tuesday('12:00'), open: () => YjStat.Show(BOARDING_PRIZE.map((item) => new Msg.YJFXItem(item))) },
  YjRslt: { query: tuesday('12:00'), open: () => YjRslt.show(own()) },
} satisfies Samples;
