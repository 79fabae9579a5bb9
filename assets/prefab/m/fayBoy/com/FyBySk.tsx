import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { POTENTIAL_MARK } from '#s/m/fayBoy/ids';
import { FyBySk } from '#s/m/fayBoy/v/com/FyBySk';

export default view(FyBySk, (self) =>
  tappable(
    <node name="FyBySk" size={[100, 92]}>
      <sprite name="border" ref={self.skBg} src={art('cell-6')} size={[86, 86]} />
      <sprite name="icon" ref={self.iconBg} size={[72, 72]} />
      <Plate solid name="level" node={self.levlNd} size={[34, 28]} x={28} y={-30}>
        <Text ref={self.levlLb} role="count" fontSize={19} />
      </Plate>
      <Plate solid name="lock" node={self.noLbNd} size={[100, 28]} y={-32}>
        <Text ref={self.noLb} role="light" fontSize={18} size={[94, 26]} />
      </Plate>
      <sprite name="main" node={self.mainIcon} src={art('medal-red')} size={[34, 34]} x={-34} y={34} active={false}>
        <Text role="count" fontSize={18} text="主" />
      </sprite>
      <sprite
        name="potential"
        node={self.skinExtIcon}
        src={POTENTIAL_MARK}
        size={[32, 32]}
        x={34}
        y={34}
        active={false}
      />
      <Badge node={self.redNd} x={38} y={38} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);
