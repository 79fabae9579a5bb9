import { type Node, RichText, type Sprite } from '#engine';
import type { AiaCom } from '#m/act/AiaCom';
import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import type { HSData } from '#types/proto';
import { HSM } from './huanshou/HSM';
import { RahiForm } from './ids';
import { RahiM } from './RahiM';
import { ShowLoop } from './ShowLoop';

const TIP_COLOURS = ['#46FF69', '#ab9495'] as const;

/** Shows an alien or an illusion beast that strikes every few seconds, for any feature. */
export class RahiView {
  static get I(): RahiView {
    return single(RahiView);
  }

  showAvatar(id: number, form: RahiForm, holder: Node, attached?: HSData): AiaCom | undefined {
    return ShowLoop.play(holder, Config.I.Cfg_Alien[id]?.AnimId, form, () => attached && HSM.I.gAttackAni(attached));
  }

  ShowHSAvatar(kind: number, holder: Node): void {
    const pictures = HSM.I.gHSCfg(kind)?.PicId;
    if (pictures) ShowLoop.play(holder, pictures);
  }

  showState(form: RahiForm, sprite: Sprite): void {
    setSprite(sprite, `i/m/rahi/${form === RahiForm.cute ? 'img_mcxt' : 'img_msxt'}`);
  }

  TipsInfo(plateId: number, holder: Node): void {
    const place = holder.need('nMingPai');
    place.scale = 2;
    Views.RahLit.Show(plateId, place, true);
    holder.need('rAttr', RichText).string = RahiM.I.getMPSuitInfo(plateId, ...TIP_COLOURS).str;
    holder.need('rSuit', RichText).string = RahiM.I.gSuitActInfo(plateId, ...TIP_COLOURS);
  }
}
