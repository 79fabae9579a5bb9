import type { Label, Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';

const NO_DIRECTION = -1;

/** A pet's figure with its aura, type badge and position, on the role's pet circle. Its origin is at the feet. */
export class PetAni extends CmpBse {
  static Show(pet: Pet2 | null | undefined, parent: Node | null, showType = true): void {
    const kind = { name: 'PetAni', prefab: 'p/m/pet/com/PetAni', type: PetAni };
    if (pet) withChildView(parent, kind, (view) => view.stData(pet, showType));
  }

  Sp_TP!: Sprite;
  pet_An!: Node;
  node_circle!: Node;
  /** The plate with its position. */
  post!: Node;
  pos!: Label;

  private curAim: number | undefined;
  private curAwaAni = 0;
  private circleAnim = 0;

  stData(pet: Pet2 | null | undefined, showType = true): void {
    if (pet) this.draw(pet);
    this.Sp_TP.node.active = showType;
    const circle = CfgPse.I.getFaZhengAnimID(RoleM.I.d.Show_FaZheng_Pet);
    if (circle === this.circleAnim) return;
    this.circleAnim = circle;
    this.node_circle.clearChildren();
    if (circle) this.node_circle.addChild(new AiaCom(circle, ACTION_RES_TYPE.CRICLE, NO_DIRECTION));
  }

  private draw({ IId, PetType, Awaken, B }: Pet2): void {
    const pets = PetM.I;
    const look = pets.getAnimByRarity(IId, PetType, 2);
    setSprite(this.Sp_TP, pets.tyByql(IId, PetType));
    this.pos.string = B ? `${B}号位` : '未出战';
    this.pos.node.color = B ? '#32ff21' : '#ff4242';
    if (look === this.curAim && Awaken === this.curAwaAni) return;
    if (look === this.curAim) {
      this.pet_An.getChildByName('awaAni')?.destroy();
    } else {
      this.pet_An.clearChildren();
      if (look) this.pet_An.addChild(new AiaCom(look, ACTION_RES_TYPE.PET));
    }
    this.pet_An.addChild(Object.assign(pets.gPetAwaAni(Awaken), { zIndex: -1 }));
    [this.curAim, this.curAwaAni] = [look, Awaken];
  }
}
