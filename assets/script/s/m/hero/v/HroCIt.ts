import type { Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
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
    UtilsCC.I.ensureListableChildren(this.nParent, members.length);
    for (const [at, heroId] of members.entries()) {
      this.nParent.children[at].name = `card${heroId}`;
      this.nParent.children[at].need('', HroCrd).setData(heroId, true);
    }
  }
}
