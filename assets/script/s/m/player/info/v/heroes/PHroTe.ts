import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Attribute } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { setOfRow } from '#s/m/hero/v/sets';
import { PInfoM } from '../../PInfoM';

/** The bond of another player's chosen hero, with the fight value of that player's bond achievements. */
export class PHroTe extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PHroTe>({ prefabName: 'p/m/player/info/PHroTe', title: '羁绊' });
  }

  jpName!: Label;
  role1!: Node;
  role2!: Node;
  role3!: Node;
  batNod!: ZhanLiNode;

  override start(): void {
    const player = PInfoM.I;
    const achieved = player.getAchiInfo().flatMap(({ AchiId, Count, Receive }) => {
      const row = Config.I.Cfg_HeroBondAchieve[AchiId];
      return row && Receive && Count >= row.Count ? setOfRow(row) : [];
    });
    player.showThreeRole(this);
    this.jpName.string = player.gBond(player.curHeroId)?.Name ?? '';
    this.batNod.show(Attribute.Sum(achieved).fightValue);
  }
}
