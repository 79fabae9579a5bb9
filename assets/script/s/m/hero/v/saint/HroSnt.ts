import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { SknExtUp } from '#s/com/v/SknExtUp';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { HeroM } from '../../HeroM';
import { HeroTab } from '../../ids';
import { saintRows, saintStep } from '../../saints';
import { HeroMn } from '../HeroMn';

/** The saint page (武圣) of the hero window. It begins with the skin of the viewed hero. */
export class HroSnt extends SknExtUp {
  override prex = '提升';

  override start(): void {
    this.onLeave = () => HeroMn.I?.colse();
    this.addE(EId.On_Hero_Tab_Change, (tab) => tab === HeroTab.saint && this.node.activeInHierarchy && this.begin());
    this.begin();
  }

  protected override hasBadge(skin: SInfo): boolean {
    const owner = Config.I.Cfg_Skin_Data[skin.id]?.BelongToId ?? 0;
    return HeroM.I.gHero(owner) !== undefined && super.hasBadge(skin);
  }

  protected override levelName({ GCGrade, GCLevel }: ExtRow): string {
    return saintStep(GCGrade, GCLevel);
  }

  private begin(): void {
    const own = HeroM.I.gHeroSkinCfgMap(HeroMn.viewed).find((id) => saintRows(id).length > 0);
    this.stData(HeroMn.I?.saintSkinId || HeroM.I.gSknExtState(HeroMn.viewed, 0, true)?.Id || own);
    if (HeroMn.I) HeroMn.I.saintSkinId = 0;
  }
}
