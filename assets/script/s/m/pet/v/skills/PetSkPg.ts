import type { Label, Node, RichText, ScrollView } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { inLime } from '#m/uts/tints';
import { SlotCode } from '#s/com/pet/kinds';
import { ItdSkl } from '#s/com/pet/v/ItdSkl';
import { baseSlots, emptySlots, learnedSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { Pet2, PetSkill } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { RaisingPage } from '../raise/RaisingPage';
import { PetSSk } from './PetSSk';
import { PSkRcy } from './PSkRcy';

const IN_SIGHT = 8;
/** So many innate skills of full size fit beside the bonus. */
const INNATE_ROOM = 3.4;

const gold = (text: string) => `<color=#da940c>${text}</c>`;

/** The skill page: steps through the pets, teaches books and locks what is learned. */
export class PetSkPg extends RaisingPage {
  Btn_L!: Node;
  Btn_R!: Node;
  LaoutBaseSkCant!: Node;
  baseRow!: Node;
  SV!: ScrollView;
  Cnt!: Node;
  Btn_JT!: Node;
  AtrUp!: Label;
  Tipes!: Node;
  RichTip!: RichText;
  locks!: Label;
  /** Hidden without a pet. */
  needPet: Node[] = [];
  noPet!: Node;

  /** In the order of the page's opening, so that a stronger pet does not jump away. */
  private curList: string[] = [];
  private curLockNum = 0;
  private curLockMax = 0;

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_PetSkChg, this.stSkil);
  }

  override onEnable(): void {
    this.curList = PetM.I.sort([...PetM.I.petLis]).map(({ Id }) => Id);
    super.onEnable();
  }

  override draw(): void {
    const hasPet = Boolean(PetM.I.viewed);
    for (const node of [...this.needPet, this.figure.node, this.plate.node, this.power.node]) node.active = hasPet;
    this.noPet.active = !hasPet;
    super.draw();
  }

  previous(): void {
    this.step(-1);
  }

  next(): void {
    this.step(1);
  }

  learn(): void {
    if (PetM.I.viewed) PetSSk.Show();
    else MsgToast.ShowWithColor('先获取宠物吧');
  }

  recycle(): void {
    PSkRcy.Show();
  }

  recommend(): void {
    ItdSkl.Show(PetM.I.petCfg(PetM.I.viewed?.IId ?? 0)?.RecomSkilId ?? 0);
  }

  toEnd(): void {
    this.SV.scrollToBottom(0.5);
  }

  flipTip(): void {
    this.Tipes.active = !this.Tipes.active;
  }

  stSkil(newSkill = -1): void {
    const pet = PetM.I.viewed;
    const form = Config.I.Cfg_Pet2_Mutation_D[pet?.PetType ?? 0];
    if (!pet || !form) {
      MsgToast.ShowWithColor('配置不存在');
      return;
    }
    this.curLockMax = form.SkillLockMax;
    this.curLockNum = pet.S.filter(({ Lock }) => Lock === 1).length;
    this.locks.string = `技能已满时，新技能会替换未锁定的技能（已锁定${this.curLockNum}/${this.curLockMax}）`;
    const slots = [...learnedSlots(pet, newSkill), ...emptySlots(form.SkillMax - pet.S.length, SlotCode.free)];
    showSlots(this.Cnt, pet, slots, { locks: true });
    this.Btn_JT.active = slots.length > IN_SIGHT;
    for (const [at, { record }] of slots.entries()) {
      const button = this.Cnt.children[at].need('lockSkill');
      button.active = Boolean(record);
      if (!record) continue;
      setSprite(button.need('icon').$Sprite, `i/m/pet/img_suo${record.Lock ? 1 : 2}`);
      setTap(button, () => this.flipLock(pet, record));
    }
  }

  protected setDat(pet: Pet2): void {
    const percent = Math.floor(100 * PetM.I.skFvX(pet, 1) + 1e-6);
    const base = baseSlots(pet);
    this.Btn_L.active = Boolean(this.neighbour(-1));
    this.Btn_R.active = Boolean(this.neighbour(1));
    this.AtrUp.string = `属性提升${percent}%`;
    this.RichTip.string =
      gold('已学习') + inLime(`${pet.S.length}个`) + gold('公共技能，宠物升级属性提升') + inLime(`${percent}%`);
    this.baseRow.active = base.length > 0;
    showSlots(this.LaoutBaseSkCant, pet, base, { showName: false });
    this.LaoutBaseSkCant.scale = Math.min(1, INNATE_ROOM / base.length);
    this.stSkil();
  }

  private neighbour(by: number): Pet2 | undefined {
    const pets = this.curList.flatMap((id) => PetM.I.gPById(id) ?? []);
    return pets[pets.findIndex(({ Id }) => Id === PetM.I.viewedId) + by];
  }

  private step(by: number): void {
    const pet = this.neighbour(by);
    if (!pet) return;
    PetM.I.viewedId = pet.Id;
    if (pet.IsNew === 1) PetN.I.RePMak(pet.Id);
    this.draw();
  }

  private flipLock({ Id }: Pet2, { I, Lock }: PetSkill): void {
    if (!Lock && this.curLockNum >= this.curLockMax) MsgToast.ShowWithColor(`最多可锁定${this.curLockMax}个技能`);
    else PetN.I.C2SPet2SkillLock(Id, I, Lock ? 0 : 1);
  }
}
