import { art, Text, tappable, view } from '#kit';
import { GMEntry } from '#s/m/com/v/gmEntry/GMEntry';

export default view(GMEntry, (self) => (
  <node name="GMEntry" pin="screen">
    {tappable(
      <sprite name="btn_gm" src={art('medal-purple')} size={[64, 64]} y={-90} pin={{ left: 14 }}>
        <Text role="count" text="GM" fontSize={23} />
      </sprite>,
      { onTap: self.open },
    )}
  </node>
));
