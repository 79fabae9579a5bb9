import { type Component, type ComponentType, instantiate } from '#engine';
import { mustLoad } from '#m/lgn/mustLoad';
import { GmMgr } from '#m/mgr/GmMgr';

/**
 * Opens a screen on the login layer, or finds the one that is open, and hands it over before its `start`.
 * Does nothing once the game has opened and the layer is gone, unless another `layer` is named.
 */
export function showOnLoginLayer<View extends Component>(
  path: string,
  type: ComponentType<View>,
  shown?: (view: View) => void,
  layer = GmMgr.current?.loginUI,
): void {
  if (!layer) return;
  mustLoad.prefab(path, layer, (prefab) => {
    let node = layer.children.find((child) => child.getComponent(type));
    if (!node) {
      node = instantiate(prefab);
      layer.addChild(node);
    }
    shown?.(node.need('', type));
  });
}
