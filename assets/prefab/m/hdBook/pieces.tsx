/** What the handbook and the pavilion draw alike. */
import type { Bindings, Settings } from '#engine/markup';
import { Row, Strip, Text, view } from '#kit';
import { CardFace } from '#prefab/com/cards';
import type { CardCell } from '#s/com/v/CardCell';
import { HdBkIt } from '#s/m/hdBook/v/HdBkIt';
import type { HdBkTz } from '#s/m/hdBook/v/HdBkTz';

export const stillCard = (ref: Settings<CardCell>['ref']) =>
  view(HdBkIt, (cell) => <CardFace still self={cell} name="card" />, { ref });

export function SuitRow({ self }: { self: Pick<Bindings<HdBkTz>, 'titleLb' | 'actLb' | 'descLb'> }) {
  return (
    <Strip name="suit" size={[620, 38]}>
      <Row anchor={[0, 0.5]} x={-296} gap={0}>
        <Text name="titleLb" ref={self.titleLb} role="name" fontSize={22} />
        <Text name="actLb" ref={self.actLb} fontSize={20} />
      </Row>
      <Text name="descLb" ref={self.descLb} fontSize={20} align="right" size={[340, 30]} x={296} />
    </Strip>
  );
}
