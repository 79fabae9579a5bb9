import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { type BodyPart, SkBodM } from '../../body/SkBodM';

/** One part of the body, to be chosen. */
export class LTItem extends CmpBse {
  ligthN!: Node;
  icBgSp!: Sprite;
  iconSp!: Sprite;
  nameLb!: Label;
  openLb!: Label;
  descLb!: Label;
  redNd!: Node;

  private _ltDt: BodyPart | undefined;

  override onLoad(): void {
    this.addE(EId.On_LtSelShow, this.onChosen);
  }

  stData(part: BodyPart): void {
    this._ltDt = part;
    const { condition, desc } = SkBodM.I.canAct(part.Id, part.CurrLevel);
    const isLocked = !part.Active && !condition;
    setSprite(this.icBgSp, getBorderImg(part.Quality));
    setSprite(this.iconSp, `i/m/skill/lianti/${Config.I.Cfg_RoleBody[part.Id]?.IconName ?? ''}`);
    for (const sprite of [this.icBgSp, this.iconSp]) setState(sprite, isLocked);
    showDarkRainBow(part.Name, this.nameLb, part.Quality);
    this.openLb.string = part.Active ? `${part.CurrLevel}阶` : '';
    this.descLb.string = isLocked ? desc : '';
    this.redNd.active = SkBodM.I.canRaise(part);
  }

  choose(): void {
    if (this._ltDt) E.I.onE(EId.On_LtSelShow, this._ltDt);
  }

  private onChosen({ Id }: BodyPart): void {
    this.ligthN.active = Id === this._ltDt?.Id;
  }
}
