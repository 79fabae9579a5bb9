import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { PetPicker } from '#s/com/pet/v/PetPicker';
import { tipsBox } from '#s/com/pet/v/release';
import type { CostRow } from '#s/com/v/CostRow';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { itemsOfCost } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { PetPage } from '../com/PetPage';

const LOOK = { showName: true, showLevel: true, showPaizi: true };

const costOf = ({ Awaken }: Pet2) => itemsOfCost(Config.I.Cfg_Pet2Exchange[Awaken]?.Cost).at(0);

/** What the pet would be as each other species of its rarity. */
function targetsOf(pet: Pet2): Pet2[] {
  const others = PetM.I.petCfgLtBy(PetM.I.petCfg(pet.IId)?.Rarity ?? -1).filter(({ PetId }) => PetId !== pet.IId);
  return others.map(({ PetId }) => ({ ...pet, Id: '', IId: PetId, B: 0, Lock: 0 }));
}

/** Converts an awakened pet into another species. */
export class PetSzh extends PetPage {
  picker!: PetPicker;
  b_petHead!: PetHed;
  a_petHead!: PetHed;
  addBtn!: Node;
  contentShow!: Node;
  contentNull!: Node;
  cost!: CostRow;

  private targetId = 0;

  private get curPet(): Pet2 | undefined {
    return this.picker.picked[0];
  }

  override onLoad(): void {
    super.onLoad();
    this.picker.keepsOne = true;
    this.picker.onChange = () => this.initTop();
  }

  draw(): void {
    const pets = PetM.I.sort2(PetM.I.petLis.filter(costOf));
    this.picker.show(pets, [this.curPet?.Id ?? Views.PetTrf.I?.petId ?? '']);
    this.initTop();
  }

  /** The target carries over to another pet, unless that is of its species already. */
  initTop(): void {
    const pet = this.curPet;
    const target = pet && targetsOf(pet).find(({ IId }) => IId === this.targetId);
    const price = target && costOf(target);
    this.targetId = target?.IId ?? 0;
    this.contentShow.active = Boolean(pet);
    this.contentNull.active = !pet;
    this.addBtn.active = !target;
    this.a_petHead.node.active = Boolean(target);
    this.cost.node.active = Boolean(price);
    if (pet) this.b_petHead.setdat(pet, LOOK);
    if (target) this.a_petHead.setdat(target, { ...LOOK, onPick: () => this.chooseTarget() });
    if (price) this.cost.setData(price.ItemId, price.ItemNum);
  }

  chooseTarget(): void {
    const pet = this.curPet;
    if (!pet) return;
    Views.PickPets.Ask({
      title: '转换目标',
      hint: '转换后保留品质、等级、觉醒、资质比例与已学技能',
      pets: () => targetsOf(pet),
      chosen: [String(this.targetId)],
      onConfirm: ([{ IId }]) => {
        this.targetId = IId;
        if (this.isValid) this.initTop();
      },
    });
  }

  convert(): void {
    const { curPet: pet, targetId } = this;
    if (!pet || !targetId) MsgToast.ShowWithColor(pet ? '请选择转换目标' : '请先选择宠物');
    else if (this.cost.ensure()) {
      const { Id, IId } = pet;
      const question = `确定将${speciesName(IId)}转换为${speciesName(targetId)}吗？`;
      tipsBox(question, () => PetN.I.C2SPetExchange(Id, targetId));
    }
  }
}
