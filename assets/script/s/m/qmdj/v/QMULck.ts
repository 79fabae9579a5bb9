/*
 * Compares the pet's present quality with the one the current position asks for, and leads on to
 * the pet window. Position and companion are looked up through `QMDJM` on showing, so `currZFID`
 * and `currZFPos` have to be set beforehand.
 */
import { Label, type Node, Sprite } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { getQualityName } from '#m/uts/colors';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PetTab } from '#s/m/pet/kinds';
import { PetM } from '#s/m/pet/PetM';
import { QMDJM } from '../QMDJM';

/** What the current position asks of a pet that the player owns in too low a quality. */
export class QMULck extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<QMULck>({ prefabName: 'p/m/qmdj/QMULck', title: '阵位信息' });
  }

  txtNeedDesc!: Label;
  currIcon!: Node;
  needIcon!: Node;

  override onShow(): void {
    const { PType = 0, PId = 0, Param1 = 0 } = QMDJM.I.getQMDJDBPossCurr() ?? {};
    const { Name, PetId } = QMDJM.I.getHasFightPosObj(PType, PId);
    this.txtNeedDesc.string = `解锁阵位需要${Name}达到${getQualityName(Param1)}色品质`;
    // Both cells show the same pet and name; only the border and the name's colour follow the
    // quality.
    const draw = (cell: Node, quality: number) => {
      setSprite(cell.need('', Sprite), getBorderImg(quality));
      setSprite(cell.need('icon', Sprite), `i/m/pHdIcn/${PetM.I.getAnimByRarity(PetId, 1, 1)}`);
      showDarkRainBow(Name, cell.need('petName', Label), quality);
    };
    // Goes by the first pet found under this id, and by quality 0 if there is none.
    draw(this.currIcon, PetM.I.ptByid(PId).at(0)?.Q ?? 0);
    draw(this.needIcon, Param1);
  }

  goGet(): void {
    this.colse();
    Views.Pet.Show(PetTab.skills);
  }
}
