/** Opens the domain's windows, and the panels that come by themselves. */
import { loader, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ActM } from '#s/m/activy/ActM';
import { ActivityId } from '#s/m/activy/kinds';
import { isBuilt, openBig } from '#s/uts/openBig';
import { TipsRecord } from './marks';
import { ShenYM } from './ShenYM';
import type { OperType } from './SYConfig';
import { SYFBStage, SYStage } from './stages';

/** Layouts that have no key of their own. */
export const DOMAIN_VIEW = {
  loading: 'p/m/newAct/shenYu/SYLoad',
  welcome: 'p/m/newAct/shenYu/main/SYWelc',
  preview: 'p/m/newAct/shenYu/main/SYS1Op',
  seasonEnd: 'p/m/newAct/shenYu/main/SYSJOver',
  firstChest: 'p/m/newAct/shenYu/main/SYSJDJ',
  altars: 'p/m/newAct/shenYu/main/SYSTMain',
  altar: 'p/m/newAct/shenYu/v/SYAltr',
  prayer: 'p/m/newAct/shenYu/v/AltrLv',
  buffs: 'p/m/newAct/shenYu/v/SYBFLs',
  points: 'p/m/newAct/shenYu/v/SYXDD',
  essence: 'p/m/newAct/shenYu/v/SYPdDt',
  activities: 'p/m/newAct/shenYu/main/SYActKH',
  bag: 'p/m/newAct/shenYu/main/SYBagP',
  search: 'p/m/newAct/shenYu/search/SYSearch',
};

/** The order of the panels in the top layer: negative ones lie behind the others. */
const ORDER = { SYS1Op: 99, SYS2Op: 100, SYSJOver: 101, SYSJDJ: 102, SYOpen: -1, SYCity: -2 };

function onTop(name: keyof typeof ORDER, path: string, shown?: (node: Node) => void): boolean {
  const layer = GmMgr.current?.topUI;
  if (!layer || !loader.has('prefab', path) || layer.getChildByName(name)) return false;
  UIMgr.I.createUi({
    prefabName: path,
    parent: layer,
    callFunc: (node) => {
      // Another may have come while this one was loading.
      if (layer.children.some((other) => other !== node && other.name === name)) {
        node.destroy();
        return;
      }
      node.name = name;
      node.zIndex = ORDER[name];
      shown?.(node);
    },
  });
  return true;
}

const mark = (key: TipsRecord): boolean => {
  const { marks } = ShenYM.I;
  if (marks.getTipsRecordByKey(key)) return false;
  marks.setTipsRecordByKey(key);
  return true;
};

// The panels that come by themselves

/** The season is being prepared. */
export function autoShowSYS1Op(): void {
  if (mark(TipsRecord.OPEN_YG)) onTop('SYS1Op', DOMAIN_VIEW.preview);
}

/** The season has opened. */
export function showSYS2Op(force = false): void {
  const { marks } = ShenYM.I;
  if (!ActM.I().isOpenById(ActivityId.SyFirstId)) return;
  if (marks.getTipsRecordByKey(TipsRecord.OPEN_SJ) && !force) return;
  if (marks.getTipsRecordByKey(TipsRecord.OPEN_SJ_TIPS)) return;
  marks.setTipsRecordByKey(TipsRecord.OPEN_SJ);
  onTop('SYS2Op', UI_PH.SYS2Op);
}

/** The player wants to see it no more this season. */
export function setSYS2OpTips(isUnwanted: boolean): void {
  if (isUnwanted) ShenYM.I.marks.setTipsRecordByKey(TipsRecord.OPEN_SJ_TIPS);
}

export function showSYSJOver(): void {
  if (mark(TipsRecord.OVER_SJ)) onTop('SYSJOver', DOMAIN_VIEW.seasonEnd);
}

/** The inner domain has opened. True when it comes now. */
export function showSYOpen(): boolean {
  const domain = ShenYM.I;
  if (domain.marks.getTipsRecordByKey(TipsRecord.OPEN_NY)) return false;
  domain.marks.setTipsRecordByKey(TipsRecord.OPEN_NY);
  return domain.canShowView(UI_PH.SYOpen) && onTop('SYOpen', UI_PH.SYOpen, () => domain.clearLockView(UI_PH.SYOpen));
}

/** The own city's greeting, while the season's first chest is unclaimed. */
export function showSYCity(): void {
  const domain = ShenYM.I;
  if (domain.isFirstRewardDue) onTop('SYCity', UI_PH.SYCity, () => domain.clearLockView(UI_PH.SYCity));
}

/** The season's first chest, until it is claimed. */
export function showSYSJDJ(): void {
  if (ShenYM.I.isFirstRewardDue) onTop('SYSJDJ', DOMAIN_VIEW.firstChest);
}

/** The entrance of a dungeon that has opened. */
export function autoShowSYHD(): void {
  const domain = ShenYM.I;
  if (domain.isNeedGuide || domain.isNeedGuideNY) return;
  const key = {
    [SYFBStage.GQ]: TipsRecord.OPEN_GK,
    [SYFBStage.GQ_PREPARE]: TipsRecord.OPEN_GK,
    [SYFBStage.TG]: TipsRecord.OPEN_TG,
    [SYFBStage.TG_PREPARE]: TipsRecord.OPEN_TG,
  }[domain.getSYFBStage() as number];
  if (key === undefined || !mark(key)) return;
  const isBusy = domain.isFighting || GmMgr.I.defaultUI.childrenCount > 0 || domain.isSYFB;
  if (!isBusy && loader.has('prefab', UI_PH.SYGXZD)) openBig(UI_PH.SYGXZD, domain.getSYStage() === SYStage.WY ? 0 : 1);
}

// Into the domain

/** The way in from outside. */
export function showSY(): void {
  if (ShenYM.I.isOpenSy()) showSYWelc();
  else MsgToast.Show('神域暂未开启');
}

export const showSYWelc = () => openBig(DOMAIN_VIEW.welcome);

/** The screen between the two worlds. It sees by itself which way the player goes. */
export function showLoading(): void {
  UIMgr.I.showPrefab(DOMAIN_VIEW.loading, GmMgr.I.tipsUI);
}

// Windows

export const showSYRept = () => UIMgr.I.showWinFSmall1({ prefabName: UI_PH.SYRept, title: '战报' });
export const showSYBuffs = () => openInFront(DOMAIN_VIEW.buffs);
export const showSYXDD = () => openInFront(DOMAIN_VIEW.points);
export const showSYSTXX = (tab = 0) => openBig(DOMAIN_VIEW.altars, tab);
export const showSYSearch = (tab = 0) => openBig(DOMAIN_VIEW.search, tab);
export const showSYRkRd = (dungeon: number) => Views.SYRkRd.Show(dungeon);
export const showSYAchR = (dungeon: number) => Views.SYAchR.Show(dungeon);
export const showActKH = (tab?: unknown) => openBig(DOMAIN_VIEW.activities, tab);
export const showDomainBag = () => openBig(DOMAIN_VIEW.bag);

/** The guardian of an altar that is to be taken. */
export const showSYAltr = (block: number, type: number, operation: OperType) =>
  openInFront(DOMAIN_VIEW.altar, { block, type, operation });

/** The choice of a partner for a prayer. */
export const showAltrLv = (block: number, type: number) => openInFront(DOMAIN_VIEW.prayer, { block, type });

/** The open panel of that layout. */
export const shownPanel = (path: string): Node | null => UIMgr.I.prefabPath2Component.get(path) ?? null;

/** The view finds the record as its `createData`. */
function openInFront(prefabName: string, createData?: object): boolean {
  if (!isBuilt(prefabName)) return false;
  UIMgr.I.openPanel(prefabName, GmMgr.I.defaultUI, { createData });
  return true;
}

/** The layouts that the map needs at once. */
export async function addSYPrefab(done: () => void): Promise<void> {
  const needed = [UI_PH.SYCity, UI_PH.SyMain].filter((path) => loader.has('prefab', path));
  await Promise.all(needed.map((path) => ResMgr.I.getPrefabAsync(path)));
  done();
}
