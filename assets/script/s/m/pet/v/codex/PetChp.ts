import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { shareOf } from '#s/com/PrgBase';
import { BagM } from '#s/m/bag/BagM';
import type { PetChip } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { rarityRowOf } from '../../raisingBadges';

export const chipsNeeded = (itemId: number) => rarityRowOf(PetM.I.gtPet2(itemId)?.PetId ?? 0)?.Compose_Num ?? 0;

/** One kind of fragment, with its count against the need. */
export class PetChp extends CmpBse {
  chpIco!: BgItem;
  pName!: Label;
  chpNum!: Label;
  bar!: ProgressBar;
  copBtn!: Node;
  copText!: Label;

  private itemId = 0;

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, () => this.itemId && this.rfChp());
  }

  addChp({ IId }: PetChip): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(IId) ?? {};
    this.itemId = IId;
    this.chpIco.fill({ IId }, BARE);
    showDarkRainBow(Name, this.pName, Quality);
    this.rfChp();
  }

  rfChp(): void {
    const count = BagM.I.getNumByIId(this.itemId);
    const need = chipsNeeded(this.itemId);
    this.chpNum.string = `${count}/${need}`;
    this.chpNum.node.color = count >= need ? this.color_g : this.color_r;
    this.bar.progress = shareOf(count, need);
    this.copBtn.active = count >= need;
    this.copText.string = count / need >= Number(Config.I.Cfg_Config_Pet2_D.PetComposeNum) ? '一键合成' : '合 成';
  }

  compose(): void {
    PetN.I.p2Sk(PetM.I.gtPet2(this.itemId)?.PetId ?? 0, { quiet: false });
  }

  goLink(): void {
    showSources(this.itemId);
  }
}
