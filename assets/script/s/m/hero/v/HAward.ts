import type { Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { TimedAward } from '#s/com/v/TimedAward';
import { HeroM } from '../HeroM';
import { showQuality } from './quality';

/** A hero who has just been activated, or has risen in quality. */
export class HAward extends TimedAward {
  static Show(heroId: number): void {
    UIMgr.I.showPrefab('p/m/hero/HAward', GmMgr.I.tipsUI, (node) => node.need('', HAward).setData(heroId));
  }

  mark!: Sprite;

  private heroId = 0;

  /** An open popup keeps its hero. */
  setData(heroId: number): void {
    this.heroId ||= heroId;
  }

  /** Not in `setData`, since the hero's record may follow the reply. */
  override start(): void {
    const template = HeroM.I.gHeroCfg(this.heroId);
    if (!template) return;
    this.nAni.addChild(
      Object.assign(new AiaCom(template.AnimId, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW), { scale: 1.4 }),
    );
    this.iQua.node.active = false;
    this.tName.string = template.Name;
    showQuality(this.mark, HeroM.I.gQuality(this.heroId));
  }
}
