/** The way into the partner skin window, and the page that fits each kind. */
import { instantiate, type Node, type Prefab } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { FairyM } from '#s/m/fairy/FairyM';
import { BOY } from '#s/m/fayBoy/ids';
import { openSkins } from '#s/m/fayBoy/opening';
import { openBig } from '#s/uts/openBig';
import { FuncType } from './FuncType';
import { skinList } from './gradeSkins';

const WINDOW = 'p/m/partnerskin/PartnerSkinWin';
const FRAME = 'p/m/partnerskin/v/PartnerSkinCommon';
const USUAL_PAGE = 'p/m/partnerskin/v/UpSkin';

export const skin_by_partnertype: Keyed<string> = {
  0: USUAL_PAGE,
  [FuncType.Warrior]: 'p/m/partnerskin/v/WarriorSkin',
  [FuncType.FairyBoy]: 'p/m/partnerskin/v/FairyBoySkin',
  [FuncType.FairyCx]: 'p/m/partnerskin/v/FairyCxSkin',
  [FuncType.YanJa]: 'p/m/partnerskin/v/YanJaSkin',
  [FuncType.HeroSknExt]: 'p/m/partnerskin/v/HeroSkin',
  [FuncType.DrgTrain]: 'p/m/partnerskin/v/DrgnSkin',
};

/** Builds the kind's page, inside the common frame, under a node. */
export function loadPartnerSkin(parent: Node, type: number, id: number, belong = 0): void {
  const build = (framePrefab: Prefab, pagePrefab: Prefab) => {
    const frame = instantiate(framePrefab);
    const page = instantiate(pagePrefab);
    frame.addChild(page);
    parent.addChild(frame);
    const common = Views.PartnerSkinCommon.of(frame);
    common?.setChildrenSkin(page);
    common?.setData(type, id, belong);
  };
  const pagePath = skin_by_partnertype[type] ?? USUAL_PAGE;
  ResMgr.I.getPrefab(FRAME, (frame) => ResMgr.I.getPrefab(pagePath, (page) => build(frame, page), parent), parent);
}

function obstacle(type: number, belong: number): string | undefined {
  if (type === FuncType.FairyCx && !FairyM.I.merge.PetAMergeActive) return '激活合体天仙后解锁';
  if (type === FuncType.HeroSknExt && skinList(type, { belong }).length === 0) return '暂未开放';
  return type === FuncType.YanJa && !RoleM.I.d.Show_YanJiaId ? '偃甲激活后开启' : undefined;
}

/** False, with the reason told, while the player has no such partner. */
export function showPartnerSkinWin(type: number, id = 0, belong = 0): boolean {
  if (type === FuncType.FairyBoy) {
    openSkins(belong || BOY, id);
    return true;
  }
  const reason = obstacle(type, belong);
  if (reason) MsgToast.Show(reason);
  return !reason && openBig(WINDOW, type, id, belong);
}
