/*
 * Announces who reached the knockout: the first three on a picture, then a table with a caption
 * row over a list.
 */
import { Card, Picture, Row, Text, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { part } from '#prefab/m/arena/parts';
import { ZSTTKB } from '#s/m/newAct/zszz/v/notice/ZSTTKB';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import row from './com/ZSTKBI';
import top from './com/ZSTopIt';

/**
 * Entry 0 belongs to nodeThree[0] and stands in the middle, a little higher than the others.
 */
const PLACES = [
  { x: 0, y: 20 },
  { x: -196, y: -14 },
  { x: 196, y: -14 },
];
/**
 * Caption and width of each column, 540 in all. Rows don't read these widths; they place their
 * cells by x in ZSTKBI, so change both together.
 */
const COLUMNS = [
  ['名次', 90],
  ['玩家', 210],
  ['积分', 110],
  ['战力', 130],
] as const;

export default view(ZSTTKB, (self) => (
  <Popup self={self} name="ZSTTKB" size={[650, 960]} title="淘汰赛名单" gap={8}>
    <Picture src="i/com/vista/festival" size={[590, 270]}>
      {PLACES.map((place, at) => part(top, ZSTopIt, self.nodeThree[at], place))}
    </Picture>
    <Row gap={0} height={32}>
      {COLUMNS.map(([text, width]) => (
        <Text role="caption" text={text} size={[width, 30]} />
      ))}
    </Row>
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={row}
      size={[590, 530]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
  </Popup>
));
