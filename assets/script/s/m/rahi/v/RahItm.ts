import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import { RedDot } from '#s/m/redDot/RedDot';
import { RahiM } from '../RahiM';

/** An alien beast in its cell. */
export class RahItm extends CmpBse {
  /** A cell on its own, for other features. */
  static Show(holder: Node, alienId: number, chosenId = 0, canPick = false): void {
    withChildView(holder, { name: 'RahItm', prefab: 'p/m/rahi/com/RahItm', type: RahItm }, (cell) =>
      cell.setData(alienId, chosenId, canPick),
    );
  }

  frame!: Sprite;
  icon!: Sprite;
  tName!: Label;
  tLevel!: Label;
  nFight!: Node;
  nSelect!: Node;

  setData(id: number, chosenId = 0, canPick = true): void {
    const { Name = '', Quality = 0 } = Config.I.Cfg_Alien[id] ?? {};
    const record = RahiM.I.getData(id);
    setSprite(this.frame, getBorderImg(Quality));
    setSprite(this.icon, `i/m/rahi/rahi_${id}`);
    setState(this.icon, canPick && !record?.Active);
    showDarkRainBow(record?.Active ? `${Name} ${record.Star || 1}星` : Name, this.tName, Quality);
    this.tLevel.string = record?.Active ? `Lv.${record.Lev || 1}` : '';
    this.nFight.active = id === RoleM.I.d.Show_Alien_Id;
    this.nSelect.active = id === chosenId;
    RedDot.add1(this.frame.node, null, canPick && (RahiM.I.rActive(id) || RahiM.I.rLvUp(id)));
    setTap(this.node, canPick && (() => E.I.onE(EId.On_Rahi_Select, id)));
  }
}
