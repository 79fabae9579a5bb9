import type { Color } from '../core/Color';
import type { Rect } from '../core/geometry';

/** What an edit box asks of the page while the player types. */
export interface TypingRequest {
  text: string;
  placeholder: string;
  /** Not above 0: any length. */
  maxLength: number;
  password: boolean;
  multiline: boolean;
  numeric: boolean;
  fontSize: number;
  fontFamily: string;
  color: Color;
  align: 'left' | 'center' | 'right';
  /** Where the text stands now, in world space. */
  box(): Rect;
  /** Something has come in front of it, such as a message box. */
  isCovered(): boolean;
  /** Never called with the half-typed letters of an input method. */
  changed(text: string): void;
  returned(): void;
  /** The page took the focus away. */
  ended(): void;
}

export interface Typing {
  setText(text: string): void;
  close(): void;
}

/** The page's way of taking text; `startEngine` plugs it in. Without one, edit boxes are only written by code. */
export const keyboard: { open: ((request: TypingRequest) => Typing) | null } = { open: null };
