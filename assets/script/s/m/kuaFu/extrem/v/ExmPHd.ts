import type { Sprite } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { goFor } from '#s/com/v/sceneTargets';
import { isDown } from '#s/m/boss/roleInScene';
import type { NearbyTarget } from '#types/proto';
import { KEY, NEARBY } from '../ids';

/** By `HeadType`. */
const FOLDERS = ['', 'pHdIcn/', 'fayIcn/'];

/** A disguised player or a box in the nearby list. */
export class ExmPHd extends CmpBse {
  head!: Sprite;
  key!: Sprite;

  private targetId = 0;

  stData(target?: NearbyTarget | null): void {
    const picture = target && this.pictureOf(target);
    this.targetId = target?.Id ?? 0;
    this.node.active = Boolean(picture);
    if (picture) setSprite(this.head, picture);
    this.stJxKey(target?.Type === NEARBY.player ? target.HaveKey : KEY.none);
  }

  gtHead(skinId: number): string | undefined {
    const skin = Config.I.Cfg_Act_JXSC_ChangeSkin[skinId];
    return skin?.Id ? `i/m/${FOLDERS[skin.HeadType] ?? ''}${skin.ResourceId}` : undefined;
  }

  stJxKey(key: number): void {
    this.key.node.active = key > 0;
    if (key) setSprite(this.key, `i/m/player/${key === KEY.silver ? 'img_yinyaoshi' : 'img_jinyaoshi'}`);
  }

  tapped(): void {
    E.I.onE(EId.On_Nearby_Fight, this.targetId);
  }

  checkAutoFight(): void {
    if (!MapCfg.I.isLoadMapComplete || isDown()) return;
    const monster = MapMgr.I.mapAllMonster.get(this.targetId);
    if (monster) goFor(monster);
    else MapMgr.I.approach.fightNet({ Type: UNIT_TYPE.Player, Id: this.targetId });
  }

  private pictureOf({ Type, ChangeSkinId }: NearbyTarget): string | undefined {
    if (Type === NEARBY.box) return `i/m/bag/itIcon/${ChangeSkinId}`;
    return Type === NEARBY.player ? this.gtHead(ChangeSkinId) : undefined;
  }
}
