import type { Label, Node, Toggle } from '#engine';
import { rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { withChildView } from '#s/com/childView';
import { FuncType } from '#s/m/grade/FuncType';
import type { S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { PGhost } from '../zorvan/PGhost';
import { PBeast } from './PBeast';

enum Line {
  beasts,
  companions,
}

const FUNCTIONS = { [Line.beasts]: 14101, [Line.companions]: FuncType.Zorvan };

/** The tab of another player's beasts and spirit companions. Each is asked for when it is chosen. */
export class PGodPn extends CmpBse {
  bstNod!: Node;
  ghoNod!: Node;
  selLst: Toggle[] = [];
  noNod!: Node;
  noLbl!: Label;

  private _user!: S2COwnerInfo;
  private _param = Line.beasts;

  setData(user: S2COwnerInfo): void {
    this._user = user;
  }

  override start(): void {
    this.addE(EId.On_Ref_Beast, this.openBeasts);
    this.addE(EId.On_Ref_Ghost, this.openCompanions);
    this.choose(Line.beasts);
  }

  onTab(tab: Toggle): void {
    const line = this.selLst.indexOf(tab);
    if (line !== this._param) this.choose(line);
  }

  private choose(line: Line): void {
    this._param = line;
    this.bstNod.active = this.ghoNod.active = false;
    if (OpenLmtM.getLimitMsg1(FUNCTIONS[line], PInfoM.I.getUInfo())) this.notify('功能未开启');
    else if (line === Line.beasts) PInfoN.I.C2SOtherBeastInfo(this._user.UserId);
    else PInfoN.I.C2SOtherZorvanInfo(this._user.UserId);
  }

  private openBeasts(): void {
    if (this._param !== Line.beasts) return;
    this.bstNod.active = rowsOf(PInfoM.I.BeastList).some(({ IsUnlock }) => IsUnlock);
    this.notify(this.bstNod.active ? '' : '凶兽未激活');
    if (this.bstNod.active)
      withChildView(this.bstNod, { name: 'PBeast', prefab: 'p/m/player/info/PBeast', type: PBeast }, (page) =>
        page.refData(),
      );
  }

  private openCompanions(): void {
    if (this._param !== Line.companions) return;
    this.ghoNod.active = true;
    this.notify('');
    withChildView(this.ghoNod, { name: 'PGhost', prefab: 'p/m/player/info/PGhost', type: PGhost }, (page) =>
      page.refData(this._user),
    );
  }

  private notify(text: string): void {
    this.noNod.active = text !== '';
    this.noLbl.string = text;
  }
}
