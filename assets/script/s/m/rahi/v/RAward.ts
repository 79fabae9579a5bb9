import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { numbersOf } from '#m/uts/itemTexts';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { TimedAward } from '#s/com/v/TimedAward';

/** An alien beast that has just been activated. */
export class RAward extends TimedAward {
  static Show(alienId: number): void {
    UIMgr.I.showPrefab('p/m/rahi/RAward', GmMgr.I.tipsUI, (node) => node.need('', RAward).setData(alienId));
  }

  setData(alienId: number): void {
    const alien = Config.I.Cfg_Alien[alienId];
    if (!alien) return;
    this.nAni.clearChildren();
    this.nAni.addChild(Object.assign(new AiaCom(numbersOf(alien.AnimId)[0], ACTION_RES_TYPE.PET), { scale: 1.4 }));
    setSprite(this.iQua, gSkinR(alien.Quality));
    this.tName.string = alien.Name;
  }
}
