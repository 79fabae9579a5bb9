import { Views } from '#m/ui/Views';
import { MatchTab } from '#s/m/arena/hubTabs';
import { DungeonFn } from '#s/m/fuBen/ids';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { KingM } from '#s/m/match/king/KingM';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { FamCptM } from '#s/m/sect/famCpt/FamCptM';

/** The way back to the open window in which matches or fights begin by themselves: once a fight has closed it, none does. */
export function backToRun(): (() => void) | undefined {
  if (Views.Zszz.I && ZszzM.I.race.autoMatch) return () => Views.Zszz.Show();
  if (Views.FuBen.I && XLSLM.I.autoFgt) return () => Views.FuBen.Show(DungeonFn.forest);
  if (!Views.MatchP.I) return undefined;
  if (KingM.I.autoMatch) return () => Views.MatchP.Show(MatchTab.king);
  if (!FamCptM.I.autoMatch) return undefined;
  return () => {
    // It has ended with its page.
    FamCptM.I.autoMatch = true;
    Views.MatchP.Show(MatchTab.family);
  };
}
