import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { canClick } from '#m/uts/callGuards';
import { DrugFn } from '#s/m/drug/ids';
import { GemM } from '#s/m/gem/GemM';
import { CUP_ITEM, CupState, GemFn, GuardState, OWN, TaskKind, TipType } from '#s/m/gem/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { openFunction } from '#s/m/main/doors';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { SwordM } from '#s/m/swordH/SwordM';
import { TitleFn } from '../../title/ids';

/** A button of the equipment tab. */
export interface RoleEntry {
  name: string;
  text: string;
  /** Where it is not "i/m/role/entry/<name>". */
  icon?: string;
  badge?: RId;
  /** The button shows a lock while this function is closed. */
  opensWith?: number;
  open(): unknown;
  /** Of a treasure: whether the role has it. */
  isOwned?(): boolean;
}

const KING_SUIT = 14108;

const leadingTo = (opensWith: number, path: string) => ({ opensWith, open: () => openFunction(opensWith, path, 0) });

function showTreasure(kind: TaskKind): void {
  if (canClick('GemTip', 0.5) <= 0) Views.GemTip.Show(kind, OWN);
  else MsgToast.ShowWithColor('界面正在加载中。。。请勿重复点击');
}

function showCup(): void {
  const { state } = GemM.I.gCupInf();
  if (state === CupState.locked) OpenLmtM.CalcLimit(GemFn.cup);
  else if (state === CupState.none) showSources(CUP_ITEM, '获取圣杯');
  else Views.GemTp2.Show(TipType.cup);
}

function showGuard(): void {
  if (GemM.I.gGuard().state === GuardState.locked) OpenLmtM.CalcLimit(GemFn.guard);
  else Views.GemTp2.Show(TipType.guard);
}

/** What is dressed on the role. */
export const FEATURES: readonly RoleEntry[] = [
  { name: 'bYR', text: '装扮', badge: RId.Role_Title, ...leadingTo(TitleFn.titles, UI_PH.TitleP) },
  { name: 'bSZ', text: '时装', badge: RId.Skin_YR, ...leadingTo(SkinFn.fashion, UI_PH.Skin) },
  { name: 'Bt_XZhuan', text: '仙装', badge: RId.XZ_Btn, ...leadingTo(SkinFn.outfit, UI_PH.SknXUI) },
  { name: 'Bt_DYao', text: '丹药', badge: RId.Role_Drug, ...leadingTo(DrugFn.pills, UI_PH.DrugPan) },
  {
    name: 'bKing',
    text: '王者',
    badge: RId.KingSuit_Start,
    opensWith: KING_SUIT,
    open: () => OpenLmtM.CalcLimit(KING_SUIT) && Views.WZTZ.Show(),
  },
  {
    name: 'Bt_QinXin',
    text: '剑魂',
    badge: RId.Role_SwdJH,
    opensWith: FuncType.SwordSoul,
    open: () => SwordM.I.showSwordSoulMain(),
  },
];

export const TREASURES: readonly RoleEntry[] = [
  {
    name: 'BShenD',
    icon: 'i/m/bag/itIcon/2150007',
    text: '神灯',
    badge: RId.ShenDeng_Btn,
    ...leadingTo(GemFn.lamp, UI_PH.ShengDeng),
    isOwned: () => GemM.I.isLampActive,
  },
  {
    name: 'ZLHF',
    icon: 'i/m/bag/itIcon/107211',
    text: '战力护符',
    badge: RId.ZLHF_CanGet,
    open: () => showTreasure(TaskKind.amulet),
    isOwned: () => GemM.I.owns(TaskKind.amulet),
  },
  {
    name: 'ZCPX',
    icon: 'i/m/bag/itIcon/107210',
    text: '招财貔貅',
    badge: RId.ZCPX_CanGet,
    open: () => showTreasure(TaskKind.pixiu),
    isOwned: () => GemM.I.owns(TaskKind.pixiu),
  },
  {
    name: 'Bt_Cup',
    icon: 'i/m/bag/itIcon/7000005',
    text: '圣杯',
    opensWith: GemFn.cup,
    open: showCup,
    isOwned: () => GemM.I.gCupInf().state === CupState.active,
  },
  {
    name: 'Bt_Gua',
    icon: 'i/m/bag/itIcon/107212',
    text: '守护灵',
    opensWith: GemFn.guard,
    open: showGuard,
    isOwned: () => GemM.I.gGuard().state === GuardState.active,
  },
  {
    name: 'bRing',
    text: '缘戒',
    open: () => Views.RigTip.Show(null, 1),
    isOwned: () => RoleM.I.d.RingGear > 0,
  },
];
