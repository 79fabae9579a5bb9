import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { GKM } from '#s/m/stage/GKM';
import { loopOn } from '#s/uts/loopingSheet';
import { showFamilyBadge } from '../../fam/v/familyBadge';
import { FamCptM } from '../FamCptM';
import { FamCptN } from '../FamCptN';
import { drawTeam, familyNameOf, OTHER_SIDE, OWN_SIDE } from './teamStrip';

const SHOWN_MS = 2500;

/** The two teams face each other for a moment; then the series begins. */
export class FamPwr extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/fam/FamPwr', GmMgr.I.topUI);
  }

  /** The own side first. */
  teams: Node[] = [];
  symbols: Sprite[] = [];
  names: Label[] = [];
  versus!: Node;

  override start(): void {
    GKM.I.holdFor(this);
    const { selfSymbolId, targetSymbolId, otherMem } = FamCptM.I;
    for (const [at, side] of [OWN_SIDE, OTHER_SIDE].entries()) {
      drawTeam(this.teams[at], side);
      showFamilyBadge(this.symbols[at], at ? targetSymbolId : selfSymbolId);
      this.names[at].string = familyNameOf(side);
    }
    loopOn(this.versus, 'e/sect/ui_6407');
    this.after(SHOWN_MS, () => {
      FamCptN.I.csFamFight(otherMem[0]?.UserId ?? 0);
      this.colse();
    });
  }
}
