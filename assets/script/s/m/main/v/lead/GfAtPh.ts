import { Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { ThmGM } from '#s/m/newAct/thmGft/ThmGM';
import { PetM } from '#s/m/pet/PetM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';

export interface GiftPush {
  /** 1 an animation, 2 the first recharge's pet, 3 a picture. */
  ResType: number;
  ResPath: string;
  Desc1: string;
  Desc2: string;
  /** 1 a function, 2 the theme gift of `ActId`. */
  FunType: number;
  FunId: number;
  ActId: number;
}

enum Shows {
  sheet = 1,
  pet = 2,
  picture = 3,
}
const FUNCTION = 1;
const THEME_GIFT = 2;
const FIRST_RECHARGE = 116;
const OFF_CENTRE_PET = '1215';

/** A small advertisement of a gift, beside the lobby's buttons. */
export class GfAtPh extends CmpBse {
  static Show(push: GiftPush): void {
    UIMgr.I.showPrefab('p/m/main/com/GfAtPh', GmMgr.I.bottomUI, (node) => {
      // Below the bottom menu, whose panel opens over this place.
      node.zIndex = -1;
      node.need('', GfAtPh).stData(push);
    });
  }

  aniNd!: Node;
  desc1!: Sprite;
  desc2!: Sprite;

  private _data: GiftPush | null = null;

  override onLoad(): void {
    this.addE(EId.On_CloseGiftTipPanel, (functionId) => functionId === this._data?.FunId && this.dismiss());
  }

  stData(push: GiftPush | null): void {
    this._data = push;
    if (!push) {
      this.colse();
      return;
    }
    const { ResType, ResPath, Desc1, Desc2 } = push;
    emptyHolder(this.aniNd);
    if (ResPath) this.showSubject(ResType, ResPath);
    for (const [sprite, name] of [[this.desc1, Desc1] as const, [this.desc2, Desc2] as const]) {
      sprite.node.active = name !== '' && !(ResPath && ResType === Shows.pet);
      if (sprite.node.active) setSprite(sprite, `i/m/main/push/${name}`);
    }
  }

  open(): void {
    const { FunType, FunId, ActId = 0 } = this._data ?? {};
    if (FunType === THEME_GIFT) Views.ThmBtn.ShowThm(ThmGM.I.gInfo(ActId));
    if (FunType === FUNCTION && FunId === FIRST_RECHARGE) {
      if (Game.I.paymentsAreOff) MsgToast.Show('暂不支持');
      else UIMgr.I.showPrefab(UI_PH.FstPay, GmMgr.I.topUI);
    }
    this.dismiss();
    Report.I.SendDelay(ReportEnum.ClickFirstPayPop);
  }

  private showSubject(kind: number, path: string): void {
    const subject = new Node('subject');
    this.aniNd.addChild(subject);
    if (kind === Shows.sheet) loopOn(subject, path);
    if (kind === Shows.picture) setSprite(subject.addComponent(Sprite), path);
    if (kind !== Shows.pet) return;
    subject.addChild(new AiaCom(PetM.I.getAnimByRarity(7004, 6, 2) ?? 0, ACTION_RES_TYPE.PET));
    subject.scale = 0.8;
    if (path === OFF_CENTRE_PET) subject.setPosition(15, -15);
  }

  private dismiss(): void {
    this.colse();
    E.I.onE(EId.On_GiftTipPanelClosed);
  }
}
