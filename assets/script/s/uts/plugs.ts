import { MsgToast } from '#m/ui/MsgToast';
import type { C2SExchange, Sent } from '#types/proto';

/** The divine domain. */
export interface DomainPlug {
  /** The player is inside it. */
  readonly isShow: boolean;
  sureExitShenYu(): void;
  /** The action points that this many purchases bring. */
  gBuyXDZGetTiLi(purchases: number): number;
}

export interface ActivityPlug {
  /** `ActId` is 0 while the activity does not run. */
  getAcvitityData(activityId: number): { ActId: number; Name: string } | null | undefined;
}

/** The newcomer's guide. */
export interface GuidePlug {
  readonly Doing: boolean;
  /** The running step belongs to a task. */
  getTaskS(): boolean;
  GuideDestroy(functionIds: number[]): void;
}

/**
 * What shared code asks of features that it must not import, under the name of the class that answers. Whoever asks
 * declares the members it needs: `declare module '#s/uts/plugs' { interface Plugs { PetM: PetPlug } }`.
 */
export interface Plugs {
  ShenYM: DomainPlug;
  ShenYN: { c_C2JSZExchange(request: Sent<C2SExchange>): void };
  ActM: ActivityPlug;
  GuideM: GuidePlug;
}

/** A feature plugs in from its `feature.ts`: `models: () => Object.assign(plugs, { PetM: PetM.I })`. */
export const plugs: Partial<Plugs> = {};

/** The answer of a button whose feature is not there. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
