import type { Node, Toggle } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { withChildView } from '#s/com/childView';
import type { S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PGhItm } from './PGhItm';
import { PGhoSf } from './PGhoSf';
import { PGhoWp } from './PGhoWp';

/** The heads of another player's five spirit companions, over the page of the chosen one or of its weapon. */
export class PGhost extends CmpBse {
  Tog1!: Toggle;
  Tog2!: Toggle;
  ghost!: Node;
  weapon!: Node;
  topList!: Node;

  private _user!: S2COwnerInfo;

  refData(user: S2COwnerInfo): void {
    this._user = user;
  }

  override start(): void {
    this.selSelf();
    showEach(this.topList, rowsOf(Config.I.Cfg_Zorvan_Data), (head, row, at) => {
      head.name = `head${at}`;
      head.need('', PGhItm).setData(PInfoM.I.ghosts.currZVNData(at), row, at + 1);
      setTap(head, () => this.headItemClick(at));
    });
    this.headItemClick(PInfoM.I.currIdx);
  }

  onTab(tab: Toggle): void {
    if (tab === this.Tog2) this.selWeapon();
    else this.selSelf();
  }

  headItemClick(index: number): void {
    PInfoM.I.currIdx = index;
    for (const [at, head] of this.topList.children.entries()) head.need('', PGhItm).sel.active = at === index;
    E.I.onE(EId.On_Ghost_Sel, index, this._user);
  }

  selSelf(): void {
    [this.ghost.active, this.weapon.active] = [true, false];
    withChildView(this.ghost, { name: 'PGhoSf', prefab: 'p/m/player/info/PGhoSf', type: PGhoSf }, (page) =>
      page.sel(PInfoM.I.currIdx, this._user),
    );
  }

  private selWeapon(): void {
    [this.ghost.active, this.weapon.active] = [false, true];
    withChildView(this.weapon, { name: 'PGhoWp', prefab: 'p/m/player/info/PGhoWp', type: PGhoWp }, (page) =>
      page.sel(PInfoM.I.currIdx),
    );
  }
}
