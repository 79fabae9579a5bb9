/*
 * Lays out a tappable sword slot for SwrdIt, with the item in the middle, state marks over it and
 * a label plate below.
 */
import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SwrdIt } from '#s/m/swordH/v/SwrdIt';

/**
 * Cell, lock, plus and selection frame share the centre at y 14, so the later ones cover the
 * earlier. The badge starts hidden; the other marks are left to the class.
 */
export default view(SwrdIt, (self) =>
  tappable(
    <node name="SwrdIt" size={[124, 116]}>
      <ItemCell ref={self.cell} side={86} y={14} />
      <sprite node={self.lock} src={art('lock')} y={14} />
      <sprite node={self.plus} src={art('round-plus')} y={14} />
      <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[86, 86]} y={14} />
      <sprite node={self.core} src={art('tag')} size={[50, 24]} x={-18} y={46}>
        <Text role="count" fontSize={16} text="核心" />
      </sprite>
      <Plate solid size={[128, 28]} y={-44}>
        <Text ref={self.label} role="light" fontSize={18} />
      </Plate>
      <Badge node={self.red} x={38} y={52} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);
