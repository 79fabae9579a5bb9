import { type Component, type ComponentType, instantiate, isValid, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

/** Hands over the view of the parent's one child of that name, which is first made from the prefab if need be. */
export function withChildView<View extends Component>(
  parent: Node | null | undefined,
  { name, prefab, type }: { name: string; prefab: string; type: ComponentType<View> },
  use: (view: View) => void,
): void {
  if (!isValid(parent)) return;
  if (parent.getChildByName(name)) {
    use(parent.need(name, type));
    return;
  }
  ResMgr.I.getPrefab(
    prefab,
    (source) => {
      if (!parent.getChildByName(name)) parent.addChild(Object.assign(instantiate(source), { name }));
      use(parent.need(name, type));
    },
    parent,
  );
}
