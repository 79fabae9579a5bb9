import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { gStarSpr } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { shownSkin } from '#s/m/grade/gradeSkins';
import type { SLData } from '#types/proto';
import { DragonM } from '../DragonM';
import { showDragon } from './figure';

/** The own dragon with its name, grade, stars and fight value. It follows the model by itself. */
export class DragonStage extends CmpBse {
  ainNode!: Node;
  LabelLv!: Label;
  LabelName!: Label;
  LabelStar!: Label;
  SpriteStar!: Sprite;
  fv!: ZhanLiNode;

  override start(): void {
    const { On_SLStarUp, On_Avatar_Update, On_S2CWearSkin, On_Skin_SkinUnlock, On_Skin_SkinUp } = EId;
    const events = [On_SLStarUp, On_Avatar_Update, On_S2CWearSkin, On_Skin_SkinUnlock, On_Skin_SkinUp];
    this.addEach([...events, RoleM.I.getAttrEId('SL_Grade')], this.draw);
    this.draw();
  }

  private draw(): void {
    const { record } = DragonM.I;
    if (!record) return;
    this.setLeftTips(record);
    this.updateAvatar();
    const [numFP, ...sets] = DragonM.I.getDragonAttr(record);
    const [cultivation, stars, skins] = sets;
    this.fv.show(numFP, () =>
      Views.AttrDetail.Show([cultivation, stars, skins], '神龙属性', ['培养属性', '升星属性', '皮肤属性']),
    );
  }

  private setLeftTips({ Grade, Star }: SLData): void {
    this.LabelLv.string = `${Grade}阶`;
    this.LabelStar.string = String(Star);
    setSprite(this.SpriteStar, `i/com/b/${gStarSpr(Math.floor(Star / DragonM.I.levMaxStar) + 1)}`);
  }

  private updateAvatar(): void {
    const name = Config.I.Cfg_Skin_Data[shownSkin(FuncType.DrgTrain)]?.Name ?? '';
    this.LabelName.string = [...name].join('\n');
    showDragon(this.ainNode);
  }
}
