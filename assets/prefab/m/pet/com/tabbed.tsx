import type { Bindings } from '#engine/markup';
import type { PagedWindow } from '#s/com/v/PagedWindow';

/** The root of a `PagedWindow`. */
export function Holders({ name, tabs, count }: { name: string; tabs: Bindings<PagedWindow>['tabs']; count: number }) {
  return (
    <node name={name}>
      {Array.from({ length: count }, (_, tab) => (
        <node name={`page${tab}`} node={tabs[tab]} />
      ))}
    </node>
  );
}
