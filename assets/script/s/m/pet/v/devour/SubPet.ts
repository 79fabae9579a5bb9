import type { Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetTun } from './PetTun';
import { SlSPet } from './SlSPet';

const PARK = 11_009;

/** The slot of one secondary on the devour page. */
export class SubPet extends CmpBse {
  head!: PetHed;
  add!: Node;

  /** Empty, it has the frame of the main pet's quality. */
  setDat(pet: Pet2 | undefined, main: Pet2): void {
    this.add.active = !pet;
    this.head.node.active = Boolean(pet);
    setSprite(this.add.need('HeadK').$Sprite as Sprite, `i/com/b/${PetM.I.qlBySK(main.Q, main.Awaken)}`);
    const onPick = (shown: Pet2) => E.I.onE(EId.On_Tun_Canel, shown);
    if (pet) this.head.setdat(pet, { showName: true, showLevel: true, showPaizi: true, onPick });
  }

  choose(): void {
    const page = PetTun.I;
    if (!page?.curDat) MsgToast.ShowWithColor('请先选择主宠');
    else if (page.CanFuPet().length) SlSPet.Show();
    else MsgBox.Ask('同品宠物不足，是否前往灵兽园捕捉宠物？', () => Link.I.To(PARK));
  }
}
