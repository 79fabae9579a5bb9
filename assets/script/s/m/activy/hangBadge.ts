import { RDM } from '#s/m/redDot/RDM';

/** Moves a badge under a parent. It keeps its state, and the trigger that a feature may have given it. */
export function hangBadge(id: number, parent: number): void {
  const tree = RDM.I;
  const { trigger, param, eventArray, parentId } = tree.getDataById(id);
  if (parentId === parent) return;
  const former = tree.getDataById(parentId);
  former.childArray = former.childArray.filter((child) => child !== id);
  tree.ChgSta(
    parentId,
    former.childArray.some((child) => tree.isRed(child)),
  );
  tree.addMap(id, trigger, parent, param as never, eventArray);
}
