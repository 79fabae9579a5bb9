import type { Node } from '#engine';
import { Views } from '#m/ui/Views';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { PInfoM } from '../../PInfoM';
import { showWarGodSkills } from '../skins/skillRows';
import { PartnerPage } from './PartnerPage';

/** Another player's war god, and the way to his three further lines. */
export class PMars extends PartnerPage {
  Cnt!: Node;

  readonly _funcType = FuncType.Warrior;

  private get marMdl() {
    return PInfoM.T(this._funcType);
  }

  override follow(): void {
    const { marMdl } = this;
    const skin = marMdl.gSInfo(marMdl.gSkinId(), true) ?? marMdl.gSkinList(0, true).at(0);
    const { level: grade = 0, star: stars = 0 } = marMdl.gGUpData() ?? {};
    if (skin) showSkinFigure(this.aniNod, this._funcType, skin);
    this.refInf({ level: 0, fightValue: marMdl.gTFV(), quality: skin?.q ?? 0, name: skin?.n ?? '战神', grade, stars });
    showWarGodSkills(this.Cnt, skin);
    this.upSXSkl(skin, this._funcType);
  }

  override shwTip(): void {
    Views.MrAddP.Show(this.marMdl.gTAttr(), '为角色加成属性', this.marMdl.FuncSkinExAttr());
  }

  showMount(): void {
    this.askLine(FuncType.WarriorPet);
  }

  showClass(): void {
    this.askLine(FuncType.GodClass);
  }

  showTreasure(): void {
    this.askLine(FuncType.MarsBaby);
  }

  showPills(): void {
    Views.PetLas.Show(this._funcType);
  }

  showSkins(): void {
    Views.PetShS.Show(this._funcType, this.marMdl.gSkinId());
  }
}
