import { isValid, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';

/** What a page of the boss window may offer. */
export interface BossPage {
  /** A tab's page: on every visit. */
  chgTab?(subTab: number, param: number): void;
  /** A sub-tab's page: on its first visit, and on each later one. */
  init?(param: number): void;
  show?(param: number): void;
}

type Visit = (page: BossPage, isNew: boolean) => void;

/** Loads a page into each holder on its first visit, and shows one holder at a time. */
export class PageHolders {
  /** Of the pages that are on their way: the latest visit. */
  private readonly awaited = new Map<Node, Visit>();

  show(holders: readonly Node[], index: number, prefabName: string, visit: Visit): void {
    const parent = holders[index];
    const wasAsked = this.awaited.has(parent);
    for (const holder of holders) holder.active = holder === parent;
    if (parent.childrenCount) {
      visit(pageOn(parent.children[0]), false);
      return;
    }
    this.awaited.set(parent, visit);
    const callFunc = (node: Node) => isValid(node) && this.awaited.get(parent)?.(pageOn(node), true);
    if (!wasAsked) createUi({ prefabName, parent, callFunc });
  }
}

export const pageOn = (node: Node) => (node.getComponent(CmpBse) ?? {}) as BossPage;
