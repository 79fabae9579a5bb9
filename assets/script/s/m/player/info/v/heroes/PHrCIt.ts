import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { setSprite } from '#m/uts/sprites';
import { HeroM } from '#s/m/hero/HeroM';
import { PHrCrd } from './PHrCrd';

/** A bond on another player's hero page: its name over the cards of its heroes. */
export class PHrCIt extends CmpBse {
  iTeamName!: Sprite;
  nParent!: Node;

  teamId = 0;

  setData(bondId: number): void {
    this.teamId = bondId;
    setSprite(this.iTeamName, `i/m/hero/team_${bondId}`);
    showEach(this.nParent, HeroM.I.gBondHeros(bondId), (card, heroId) => {
      card.name = `card${heroId}`;
      card.need('', PHrCrd).setData(heroId, true);
    });
  }
}
