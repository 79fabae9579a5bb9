import type { Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { PetM } from '../../PetM';

/** The filter above a list of pets: 0 for all, else a quality. It refuses a quality of which there is no pet. */
export class QualityTabs extends CmpBse {
  toggles: Toggle[] = [];
  onChoose: (quality: number) => void = () => {};

  private marked = 0;

  setTMD(quality: number): void {
    this.marked = quality;
    this.toggles[quality].isChecked = true;
  }

  onTab({ node }: Toggle): void {
    const quality = Number(node.name);
    if (quality === this.marked) return;
    if (quality && !PetM.I.ptByql(quality).length) {
      MsgToast.ShowWithColor(`没有${PetM.I.QuByName(quality)}品宠物`);
      this.setTMD(this.marked);
    } else {
      this.marked = quality;
      this.onChoose(quality);
    }
  }
}
