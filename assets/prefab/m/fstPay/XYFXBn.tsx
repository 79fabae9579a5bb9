import { Badge, Text, tappable, use, view } from '#kit';
import { Caption, ENTRANCE } from '#prefab/m/main/parts';
import { TimeDw } from '#s/com/TimeDw';
import { XYFXBn } from '#s/m/fstPay/v/entrance/XYFXBn';

export default view(XYFXBn, (self) =>
  tappable(
    <node name="XYFXBn" size={ENTRANCE}>
      <sprite name="icon" src="i/m/actIcn/first-invest" size={[68, 68]} y={15} />
      <Caption text="首充投资" fontSize={17} size={[78, 26]} y={-21} />
      <Text
        name="time"
        ref={self.timeLb}
        role="count"
        fontSize={16}
        color="#6cf08a"
        y={-42}
        with={[use(TimeDw, { ref: self.timeDw })]}
      />
      <Badge node={self.red} x={25} y={40} />
    </node>,
    { onTap: self.open },
  ),
);
