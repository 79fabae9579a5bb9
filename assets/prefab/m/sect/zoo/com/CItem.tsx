import { Badge, Plate, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { CItem } from '#s/m/sect/zoo/v/bar/CItem';

export default view(CItem, (self) =>
  tappable(
    <node name="CItem" size={[112, 128]}>
      <ItemCell ref={self.cell} side={84} onDark y={18} />
      <Plate size={[62, 26]} y={-14}>
        <Text ref={self.count} role="count" fontSize={18} />
      </Plate>
      <Text ref={self.caption} role="light" fontSize={17} size={[112, 24]} y={-44} />
      <Badge node={self.red} x={38} y={56} active={false} />
    </node>,
    { onTap: self.tapped },
  ),
);
