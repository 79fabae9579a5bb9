import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { setSprite } from '#m/uts/sprites';
import { HeroM } from '../HeroM';
import { HroCrd } from './HroCrd';

/** A bond in the hero window: its name over the cards of its heroes. */
export class HroCIt extends CmpBse {
  iTeamName!: Sprite;
  nParent!: Node;
  teamId = 0;

  setData(bondId: number): void {
    this.teamId = bondId;
  }

  override start(): void {
    const members = HeroM.I.gBondHeros(this.teamId);
    setSprite(this.iTeamName, `i/m/hero/team_${this.teamId}`);
    showEach(this.nParent, members, (cell, heroId) => {
      cell.name = `card${heroId}`;
      cell.need('', HroCrd).setData(heroId, true);
    });
  }
}
