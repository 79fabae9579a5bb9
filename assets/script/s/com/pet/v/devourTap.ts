import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { getQualityColorString } from '#m/uts/colors';
import type { Pet2 } from '#types/proto';
import type { DevourChoice } from '../kinds';

/** Asks to free a pet that is held back, and answers whether it had to. */
type Release = (action: string, pet: Pet2, goOn: () => void) => boolean;

const secondariesFor = ({ Q }: Pet2) => Config.I.Cfg_Pet2Quality_D[Q]?.Devour_Num ?? 0;

function refusalAsMain(choice: DevourChoice, pet: Pet2): string | undefined {
  const rarity = Config.I.GetPetInfoById(pet.IId)?.Rarity ?? 0;
  const needed = secondariesFor(pet);
  if (pet.Q === Config.I.Cfg_Pet2_Devour_D[rarity]?.MaxQuality) return '宠物已达到最高品质';
  if (choice.ptByql(pet.Q, false).length - 1 >= needed) return undefined;
  return `${getQualityColorString(pet.Q)}品质副宠数量不足${needed}个，无法吞噬`;
}

/** Tells the refusal, or makes the change and has the window redrawn. */
function attempt(choice: DevourChoice, refusal: string | undefined, change: () => unknown): void {
  if (refusal) {
    MsgToast.Show(refusal);
    return;
  }
  change();
  choice.ChangeQ();
}

/** A tap on a pet in the devour window: the first chooses the main pet, the further ones its secondaries. */
export function devourTap(choice: DevourChoice, pet: Pet2, release: Release): void {
  const isIn = () => choice.curfuDat.some(({ Id }) => Id === pet.Id);
  const { curDat: main } = choice;
  if (!main) {
    attempt(choice, refusalAsMain(choice, pet), () => Object.assign(choice, { curDat: pet, isChangePage: true }));
  } else if (main.Id === pet.Id) {
    attempt(choice, undefined, () => Object.assign(choice, { curDat: null, curfuDat: [], isChangePage: true }));
  } else if (isIn()) {
    attempt(choice, undefined, () => choice.spliceNd(pet));
  } else if (pet.Q !== main.Q) {
    MsgToast.Show('只可选同品质宠物作为副宠');
  } else {
    const most = secondariesFor(main);
    const add = () => {
      const tooMany = choice.curfuDat.length >= most ? `最多可选中${most}只副宠` : undefined;
      attempt(choice, tooMany, () => isIn() || choice.curfuDat.push(pet));
    };
    // A pet that cannot be taken is not first unlocked and withdrawn.
    if (choice.curfuDat.length >= most || !release('作为副宠', pet, add)) add();
  }
}
