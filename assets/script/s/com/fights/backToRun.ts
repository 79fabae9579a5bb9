import type { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { MatchTab } from '#s/m/arena/hubTabs';
import { DungeonFn } from '#s/m/fuBen/ids';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { KingM } from '#s/m/match/king/KingM';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { FamCptM } from '#s/m/sect/famCpt/FamCptM';

const isShown = (page: CmpBse | null) => page?.node.activeInHierarchy;

/** The way back to the page on which matches or fights begin by themselves: once a fight has closed it, none does. */
export function backToRun(): (() => void) | undefined {
  if (isShown(Views.ZSJFPan.I) && ZszzM.I.race.autoMatch) return () => Views.Zszz.Show();
  if (isShown(Views.XLSL.I) && XLSLM.I.autoFgt) return () => Views.FuBen.Show(DungeonFn.forest);
  if (isShown(Views.WZZB.I) && KingM.I.autoMatch) return () => Views.MatchP.Show(MatchTab.king);
  if (!isShown(Views.FamCpt.I) || !FamCptM.I.autoMatch) return undefined;
  return () => {
    // It has ended with its page.
    FamCptM.I.autoMatch = true;
    Views.MatchP.Show(MatchTab.family);
  };
}
