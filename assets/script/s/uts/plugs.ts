/**
 * What standing code asks of features that do not stand yet. `@by` names the folder that will answer. Nothing fills
 * these in the game: whoever builds the feature turns the uses into direct calls and deletes the entry.
 */

import { MsgToast } from '#m/ui/MsgToast';

// biome-ignore lint/suspicious/noEmptyInterface: every feature that others call stands by now
export interface Plugs {}

export const plugs: Partial<Plugs> = {};

/** The answer of a button whose feature is not there. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
