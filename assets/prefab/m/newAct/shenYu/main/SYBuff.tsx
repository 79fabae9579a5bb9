import { art, Row, tappable, view } from '#kit';
import { CELL_SIDE } from '#s/com/item/BgItem';
import { SYBuff } from '#s/m/newAct/shenYu/v/widgets/SYBuff';

export default view(SYBuff, (self) =>
  tappable(
    <node name="SYBuff" size={[190, 52]}>
      <Row name="icons" node={self.icons} height={46} gap={4}>
        {[0, 1, 2, 3].map(() => (
          <node size={[44, 44]} active={false}>
            <node name="cell" scale={44 / CELL_SIDE} />
          </node>
        ))}
      </Row>
      <sprite name="new" node={self.isNew} src={art('badge-dot')} x={92} y={20} active={false} />
    </node>,
    { onTap: self.open },
  ),
);
