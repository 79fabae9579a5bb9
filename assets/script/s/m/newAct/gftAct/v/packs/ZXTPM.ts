import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { FuncType } from '#s/m/grade/FuncType';
import type { ActShopGoods } from '#types/proto';
import type { PackState } from '../../kinds';
import { packState } from './PackN';

/** A figure that an offer shows. */
export interface Cartoon {
  funcId: number;
  Id: number;
  animId: number;
}

/** The activity that sells one pack: the first goods of its shop. */
export class ZXTPM {
  static get I(): ZXTPM {
    return single(ZXTPM);
  }

  getActShopGood(actId: number): ActShopGoods | undefined {
    return GiftPkM.I.actShopList.get(actId)?.[0];
  }

  getActCfg(actId: number) {
    return Config.I.Cfg_ActReachReward[actId] ?? [];
  }

  getActGiftNewCfg(actId: number, giftId = 0) {
    return Config.I.Cfg_ActGiftNew[actId]?.[giftId];
  }

  getRewardState(actId: number): PackState {
    return packState(actId, this.getActShopGood(actId));
  }

  getRewardInfo1(actId: number): string {
    return this.getActGiftNewCfg(actId, this.getActShopGood(actId)?.Gid)?.ItemStr ?? '';
  }

  getAinNode(funcId: number, animId: number): AiaCom | undefined {
    return funcId === FuncType.Pet ? new AiaCom(animId, ACTION_RES_TYPE.PET) : undefined;
  }

  getCartoonInfo(text = ''): Cartoon[] {
    return (text ? text.split('|') : []).map((entry) => {
      const [funcId, Id, animId] = entry.split(':').map(Number);
      return { funcId, Id, animId };
    });
  }

  ShowInfo({ funcId, Id }: Cartoon): void {
    if (funcId === FuncType.Pet) Views.PetCrd.Show(0, Id);
  }
}
