import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import type { SYMap } from '../main/v/SYMap';
import { SYMini } from '../main/v/SYMini';
import { showSYSearch } from '../openers';
import { ShenYM } from '../ShenYM';
import { SearchPartnerType, SearchTaskType } from '../SYConfig';
import { SyMapM } from '../SyMapM';
import { inside } from '../samples';
import { SYSearchM } from './SYSearchM';
import { SYSBossRank } from './v/SYSBossRank';
import { SYSLevelReward } from './v/SYSLevelReward';

const query = { veteran: 1, now: '2025-06-16T12:00' };
const { Boss, SoulWell, Collect } = SearchTaskType;
const first = (kind: SearchTaskType) => SYSearchM.I.sitesOf(kind)[0]?.Block ?? 0;

const ON_THE_MAP: Sample['except'] = [
  { kind: 'small', at: 'nickBox', because: 'people on the map are drawn smaller, with their names' },
  { kind: 'outside', at: '', because: 'the map goes on beyond the screen' },
];

/** With the menu over the site. The map of an earlier visit may be gone, so it is always entered anew. */
function lookAt(kind: SearchTaskType): void {
  const listener = {};
  const arrived = () => {
    E.I.remAll(listener);
    setTimeout(() => {
      const map = SyMapM.SYMap as SYMap | null;
      map?.moveMapToFindCenterGrid(SyMapM.I.getTlByIndex(first(kind)));
      map?.on_grid_clicked(first(kind));
    }, 1500);
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, arrived, listener);
  ShenYM.I.enterShenYu();
}

const openTab = (tab: number) => () => inside(() => showSYSearch(tab));

export default {
  SYSearch: { look: ['SYSearch'], query, open: openTab(0) },
  SYSearchBoss: { look: ['SYSearch'], query, open: openTab(1) },
  SYSearchWell: { look: ['SYSearch'], query, open: openTab(2) },
  SYSearchCollect: { look: ['SYSearch'], query, open: openTab(3) },
  SYSLevelReward: { query, open: () => inside(() => SYSLevelReward.Show()) },
  SYSLineup: { look: ['SYSLineup'], query, open: () => inside(() => SYSearchM.I.showLineup(first(Boss))) },
  SYSoulWell: { look: ['SYSoulWell'], query, open: () => inside(() => SYSearchM.I.showSoulWell(first(SoulWell))) },
  SYSBossRank: { look: ['SYSBossRank'], query, open: () => inside(() => SYSBossRank.Show(first(Boss))) },
  PartnerChoose: {
    look: ['PartnerChoose'],
    query,
    open: () => inside(() => SYSearchM.I.showPartnerChoose(undefined, {}, [[SearchPartnerType.Hero, -1, 1]])),
  },
  PartnerChooseKind: {
    look: ['PartnerChoose'],
    query,
    open: () => inside(() => SYSearchM.I.showPartnerChoose(SearchPartnerType.Pet, {})),
  },
  SYSPartnerAdd: { query, open: () => SYSearchM.I.showSYSPartnerAddPanel('英雄', '杨戬\n哪吒\n雷震子\n') },
  SBuildBoss: { look: ['SyOper'], query, open: () => lookAt(Boss), except: ON_THE_MAP },
  SBuildSoulWell: { look: ['SyOper'], query, open: () => lookAt(SoulWell), except: ON_THE_MAP },
  SBuildCollect: { look: ['SyOper'], query, open: () => lookAt(Collect), except: ON_THE_MAP },
  SYMiniSearch: {
    query,
    open: () => inside(() => SYMini.Show(SyMapM.I.getTlByIndex(first(SoulWell) || SyMapM.I.getMyBlock()))),
  },
} satisfies Samples;
