import type { Bindings } from '#engine/markup';
import { Text } from '#kit';
import type { DatedRow } from '#s/m/boss/v/records/DatedRow';

export function When({ self, x }: { self: Pick<Bindings<DatedRow>, 'day' | 'time'>; x: number }) {
  return (
    <node x={x}>
      <Text ref={self.day} role="name" fontSize={22} y={14} />
      <Text ref={self.time} role="caption" fontSize={17} y={-16} />
    </node>
  );
}
