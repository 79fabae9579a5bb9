import type { ComponentClass, Node, Size } from '#engine';
import type { MbBtn, MsgBoxBtnType } from './MbBtn';

/**
 * Fields that a caller sets in the view itself: `showWinFSmall1<SecLvR>({ prefabName, type: 2 })`.
 * Without a view named there are none, so that a misspelt option does not compile.
 */
export type Own<View> = unknown extends View ? unknown : Partial<View>;

/** What the view's `init` or `onShow` takes, so that the compiler compares an opening call with its hook. */
export type ArgsOf<View> = unknown extends View
  ? unknown[]
  : View extends { onShow(args: infer Args): void } | { init(args: infer Args): void }
    ? Args extends unknown[]
      ? Args
      : []
    : [];

/** Every option becomes a field of the view before any of its hooks runs. */
export interface WindowOptions {
  prefabName: string;
  size?: Size;
}

export interface BigOptions extends WindowOptions {
  selectedIndex?: number;
  showSui?: boolean;
  usebg1?: boolean;
}

export interface MiddleOptions extends WindowOptions {
  title?: string;
  relY?: number;
  hideOnCanel?: boolean;
}

export interface ButtonOptions {
  title?: string;
  btnType?: MsgBoxBtnType | null;
  btnClose?: MbBtn | null;
  btnConfirm?: MbBtn | null;
  btnCancel?: MbBtn | null;
  confClose?: boolean;
}

export interface SmallOptions extends WindowOptions, ButtonOptions {}

export interface Small1Options extends WindowOptions {
  title?: string;
  btnClose?: MbBtn | null;
  hideOnCanel?: boolean;
  /** A class derived from `WinSm`, in place of all components of the layout's root. */
  cmpClass?: ComponentClass;
  posY?: number;
  /** Puts the view into the frame's second slot. */
  layer?: boolean | number;
  uiLayer?: Node | null;
  callFunc?(view: Node): void;
}

export interface ResultOptions extends WindowOptions, ButtonOptions {
  isSucc?: number;
}
