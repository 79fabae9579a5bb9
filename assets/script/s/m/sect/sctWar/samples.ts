import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import type { Samples } from '#m/ui/samples';
import { CWNte } from '#s/m/ctyWar/v/war/CWNte';
import { CWRdPv } from '#s/m/ctyWar/v/war/CWRdPv';
import { GameRunTime } from '#s/reg/GameRunTime';
import { Msg } from '#types/proto';
import { SectFn } from '../ids';
import { EndWay } from './ids';
import { SctWSR } from './v/SctWSR';
import { SctZha } from './v/SctZha';

const friday = (time: string) => ({ veteran: 1, now: `2025-06-06T${time}` });
/** The activities of that hour invite after the login. */
const uninvited = (open: () => unknown) => () => {
  GameRunTime.I.ClearAll();
  return open();
};
const openTab = uninvited(() => Link.I.To(SectFn.war));
const except = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
];
const result = {
  ShowAreaId: 1,
  World: 'S1',
  SectName: '太虚仙宗',
  CityName: '青岚城',
  EndWay: EndWay.crystal,
  IsMySect: 1,
};

export default {
  SctWar: { query: friday('20:29'), open: openTab },
  SctWarEnd: { query: friday('21:16'), look: ['SctWar'], open: openTab },
  SctWSR: { query: friday('21:16'), open: uninvited(SctWSR.Show) },
  SctZha: { query: friday('21:16'), open: uninvited(SctZha.Show) },
  SctWarPrizes: {
    query: friday('12:00'),
    look: ['CWRdPv'],
    open: uninvited(() => CWRdPv.Show(Config.I.Cfg_SectWarLayer, '战斗胜利后可以在页面中手动领取奖励')),
  },
  SctWarNotice: {
    query: friday('12:00'),
    look: ['CWNte'],
    open: uninvited(() => CWNte.Show((notice) => notice.setData2(new Msg.S2CSectWarWinner(result), '20:45'))),
  },
  SWBat: { query: { ...friday('20:31'), map: 2567 }, look: ['SWBat'], except, open: () => {} },
} satisfies Samples;
