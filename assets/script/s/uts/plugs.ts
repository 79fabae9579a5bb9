/**
 * What standing code asks of features that do not stand yet. `@by` names the folder that will answer. Nothing fills
 * these in the game: whoever builds the feature turns the uses into direct calls and deletes the entry.
 */

import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import type { ThemeGiftEntry } from '#s/m/activy/kinds';

/** A view on a node that was made from its layout. It becomes `Views.Name.of(node)`. */
interface OnNode<View> {
  of(node: Node): View | null | undefined;
}

export interface Plugs {
  // Shared popups and the main screen
  /** @by s/m/newAct. Opens the theme gift of that activity, if there is one. */
  showThemeGift(actId: number): void;

  // Activities
  /** @by s/m/newAct. Whether the list of theme gifts holds this goods. */
  ThmGM: { hasGoods(goodsId: number): boolean };
  /** @by s/m/newAct. The theme gifts, for their lobby buttons and the advertising strip. */
  themeGifts: {
    CGiftList(): void;
    gList(): ThemeGiftEntry[];
    gPhDt(goodsId: number): { GroupOrder: number } | undefined;
    isTabOpen(tab: number): boolean;
  };
  /** @by s/m/newAct/supRtn. Whether all rewards of a rebate activity are taken. */
  SupM: { checkAllGet(actId: number): boolean };
  /** @by s/m/newAct/supRtn. The page of the gifts for spending. */
  CtSdGf: OnNode<{ init(actId: number): void }>;

  // The divine domain
  /** @by s/m/newAct/shenYu/dungeon */
  SYFBM: {
    enterFB(stage: number): void;
    /** When it opens, in words. */
    getFBOpenTimeDesc(startTime: string): string;
    /** How the dungeon ended that the player comes from. */
    showBossOver(): void;
    /** True if an event scene is open and has shown its own prompt. */
    exitTip(): boolean;
    /** The check point in the outer stage, else the temple. */
    getFbName(): string;
    sureExitFB(): void;
    goToShared(cell: { x: number; y: number }, stage: number, grid: string): void;
  };
  /** @by s/m/newAct/shenYu/dungeon. Scrolls the dungeon's map to a site, and hands over what a guide can point at there. */
  SYFBMap: { showSite(site: number, arrived: (site: Node) => void): void };
  /** @by s/m/newAct/shenYu/search */
  SYSearchM: {
    showSYSPartnerAddPanel(first: string, second: string): void;
    /** The sites on the inner domain's map, by their `SearchTaskType`. */
    getMapSites(): readonly { task: 1 | 2 | 3; block: number; progress: number }[];
    /** Gives a site's marker its cell, or draws its progress anew. */
    fillMarker(marker: Node, block: number): void;
    /** On the mini map: a beast's figure, or a looping effect. */
    getMarkerLook(block: number): { beast: number; effect: string; lift: number } | undefined;
  };
  /** @by s/m/newAct/shenYu/vein. The dragon-vein event. */
  DragM: {
    isOpen(): boolean;
    getLmEndTime(): number;
    showDragVn(): void;
    /** The partners for an assisted fight are being chosen, and no more may join. */
    readonly isAssistFull: boolean;
    /** Where a camp's vein lies; 0 for none. */
    getLmBloackIdByCamp(camp: number): number;
    /** Moves the view to the own camp's vein. False while the event is closed or the camp has none. */
    moveToDragonVein(): boolean;
  };
}

export const plugs: Partial<Plugs> = {};

/** The answer of a button whose feature is not there. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
