/*
 * Draws a row of three member plates that the arena's match and versus screens share.
 */
import type { NodeProps } from '#engine/markup';
import { COLOR, Plate, Row, Text } from '#kit';
import { Head } from '#prefab/com/widgets';

/**
 * Children carry fixed names, `member0` to `member2` with `nick` and `power` inside, instead of
 * refs, so renaming them breaks lookups by name. Props are spread last, so a caller can replace
 * the gap.
 */
export const TeamStrip = (props: NodeProps) => (
  <Row gap={14} {...props}>
    {[0, 1, 2].map((slot) => (
      <Plate solid name={`member${slot}`} size={[200, 196]}>
        <Head name="NodeHead" side={104} y={32} />
        <Text name="nick" role="light" size={[184, 28]} y={-42} />
        <Text name="power" role="light" color={COLOR.gold} fontSize={19} y={-72} />
      </Plate>
    ))}
  </Row>
);
