import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { brown, green } from '#m/uts/colors';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { showMedal, showPlace } from '#s/com/medals';
import type { SimpleRank } from '#types/proto';

/** A line of the tower ranking. */
export class TXItem extends CmpBse {
  bgSp1!: Sprite;
  bgSp!: Sprite;
  rkSp!: Sprite;
  rkLab!: Label;
  nick!: Label;
  fv!: Label;
  layer!: Label;

  init(index: number): void {
    setSprite(this.bgSp1, `i/com/g/phb_bg${index % 2 ? 1 : 2}`);
  }

  upt(row: SimpleRank | undefined, index: number): void {
    const place = row?.R ?? index + 1;
    showPlace(this.rkSp, this.rkLab, place, 'i/com/g/paiming');
    showMedal(this.bgSp, place, 'i/com/g/paimingdi');
    this.nick.string = row ? WorldStrFormat(row.World) + row.Name : '虚位以待';
    this.fv.string = row ? String(row.Fv) : '无';
    this.layer.string = `${row?.SortValue ?? 0}层`;
    for (const { node } of [this.nick, this.fv, this.layer])
      node.color = row?.Id === RoleM.I.userID ? green() : brown();
  }
}
