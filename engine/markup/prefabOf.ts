import type { Asset } from '../assets/Asset';
import { assetId } from '../assets/formats';
import { Prefab } from '../assets/Prefab';
import type { AssetValue } from '../prefab/format';
import { componentName, registerComponents } from '../scene/registry';
import { compilePrefab } from './compilePrefab';
import type { Element } from './elements';

function register({ components, children }: Element): void {
  for (const { type } of components) registerComponents({ [componentName(type)]: type });
  children.forEach(register);
}

/** A prefab straight from a layout, by way of its JSON but without build or loader: for tests and benches. */
export function prefabOf(
  element: Element,
  path = 'p/test',
  assetOf: (need: AssetValue) => Asset | null = () => null,
): Prefab {
  register(element);
  const prefab = new Prefab(JSON.parse(JSON.stringify(compilePrefab(path, element))), assetOf);
  prefab.id = assetId('prefab', path);
  return prefab;
}
