/**
 * The jumps that have rules of their own. Each function gives the `routes` of one feature from the little it needs of
 * that feature, as in `routes: ladderRoutes((tab) => MatchP.Show(tab))`.
 */

import { FUNID, Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { openBig } from '#s/uts/openBig';
import type { Routes } from './LinkTo';

export enum RouteId {
  PetDuanZao = 61,
  ZSZZ = 14401,
  KFTianTi = 14411,
  StarPan = 17001,
  StarChart = 17002,
}

const PET_GARDEN = 11009;
/** The forge's functions are numbered from here on, one for each tab. */
const FORGE_FUNCTIONS = 60;
const LADDER_TAB = 4;

function whenOpen(id: number, open: Routes[number]): Routes {
  return { [id]: (link) => OpenLmtM.CalcLimit(id) && open(link) };
}

export interface PetForge<Pet> {
  sortedPets(): readonly Pet[];
  /** The item that the pet-equipment popup showed last, while it is in the bag, and the pet that wears it. */
  viewedItem(): { id: string; wearer?: Pet } | null;
  showDuanZao(pet: Pet, itemId: string | null, tab: number | null): void;
}

export function petForgeRoutes<Pet>(forge: PetForge<Pet>): Routes {
  return whenOpen(RouteId.PetDuanZao, ({ Cfg }) => {
    const pets = forge.sortedPets();
    if (!pets.length) {
      return MsgBox.Ask('<color=#8d5d2c>你未拥有宠物，是否前往灵兽园捕捉宠物？</c>', () => Link.I.To(PET_GARDEN));
    }
    openBig(UI_PH.Pet, 0);
    const item = forge.viewedItem();
    forge.showDuanZao(item?.wearer ?? pets[0], item?.id ?? null, Cfg?.FuncId ? Cfg.FuncId - FORGE_FUNCTIONS : null);
  });
}

/** The war of the gods. */
export function tournamentRoutes(tournament: { isOpen(): boolean; Show(): void }): Routes {
  return {
    [RouteId.ZSZZ]() {
      if (isKeptByFight('正在战斗中')) return;
      if (tournament.isOpen()) tournament.Show();
      else MsgToast.Show('诸神之战暂未开启');
    },
  };
}

export function ladderRoutes(showArena: (tab: number) => void): Routes {
  return whenOpen(RouteId.KFTianTi, () => showArena(LADDER_TAB));
}

export function starRoutes(showChart: () => void): Routes {
  return { ...whenOpen(RouteId.StarPan, () => openBig(UI_PH.StarPan, 1, 1)), [RouteId.StarChart]: () => showChart() };
}

export function codexRoutes(): Routes {
  return whenOpen(FUNID.SHSJT_TuJian, () => openBig(UI_PH.SHSJT));
}

export function skillRecoveryRoutes(show: () => void): Routes {
  return whenOpen(FUNID.HS_SklHuiShou, () => show());
}
