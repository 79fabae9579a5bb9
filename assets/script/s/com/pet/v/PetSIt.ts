import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { PetFn } from '#s/m/pet/ids';
import { PetTab } from '#s/m/pet/kinds';
import { flash } from '#s/uts/flash';
import type { Pet2, PetSkill } from '#types/proto';
import { SkillKind, SlotCode } from '../kinds';
import type { PSItem } from './PSItem';
import { SklTip } from './SklTip';

export interface SlotLook {
  showName?: boolean;
  /** Without it, the mark of a skill that is drawn again stays as the player left it. */
  isNew?: boolean;
  /** Shows whether the skill of `record` is locked. */
  locks?: boolean;
  record?: PetSkill | null;
  tappable?: boolean;
  /** The skill that this one replaces by an awakening. */
  awakSkill?: number;
}

const NEW_EFFECT = 'e/com/ui_6037';
const NEW_EFFECT_RATE = 20;

/** One slot of a row of pet skills. */
export class PetSIt extends CmpBse {
  item!: PSItem;
  amiNd!: Node;
  newFg!: Node;
  selNd!: Node;
  /** The awakening page switches it on. */
  sprUp!: Node;

  Pet2: Pet2 | null = null;
  skill = { id: 0, kind: SkillKind.none };
  private look: SlotLook = {};

  stData(
    pet: Pet2 | null | undefined,
    code: number,
    kind: SkillKind,
    showName = true,
    isNew = false,
    locks = false,
    record: PetSkill | null = null,
    tappable = true,
    awakSkill = 0,
  ): void {
    if (pet) this.fill(pet, code, kind, { showName, isNew, locks, record, tappable, awakSkill });
    else this.node.destroy();
  }

  fill(pet: Pet2, code: number, kind: SkillKind, look: SlotLook = {}): void {
    const { showName = true, isNew, locks, record, tappable = true } = look;
    const isSame = pet.Id === this.Pet2?.Id && code === this.skill.id;
    this.Pet2 = pet;
    this.skill = { id: code, kind };
    this.look = { ...look };
    this.stSel();
    if (!isSame || isNew !== undefined) this.stNew();
    this.item.stData(code, kind, showName, Boolean(record), locks, record);
    setTap(this.node, tappable && code >= SlotCode.closed && (() => this.onTap()));
  }

  stSel(on = false): void {
    this.selNd.active = on && this.skill.id > 0;
  }

  stNew(): void {
    this.newFg.active = this.skill.id > 0 && Boolean(this.look.isNew);
    if (this.newFg.active) this.playEf();
  }

  playEf(): void {
    flash(this.amiNd, NEW_EFFECT, NEW_EFFECT_RATE);
  }

  private onTap(): void {
    if (this.skill.id > 0) SklTip.Show(this.skill.id, this.look.awakSkill);
    else offerSlots();
    this.look.isNew = false;
    this.stNew();
  }
}

function offerSlots(): void {
  const func = () => OpenLmtM.CalcLimit(PetFn.skills) && Views.Pet.Show(PetTab.devour);
  MsgBox.Ask('<color=#8d5d2c>是否前往解锁技能格子？</c>', func);
}
