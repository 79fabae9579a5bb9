import type { NodeProps } from '#engine/markup';
import { art, Btn, COLOR, place, Text, view } from '#kit';
import { EncourageBtn } from '#s/m/newAct/shenYu/vein/v/EncourageBtn';

const button = view(EncourageBtn, (self) => (
  <node name="Btn5" size={[176, 62]}>
    <Btn name="btn" tone="jade" text="鼓舞" label={{ ref: self.text }} onTap={self.onTap} />
    <sprite name="mask" node={self.mask} src={art('white')} color={COLOR.veil} opacity={205} size={[162, 50]} y={1}>
      <Text name="label_cd" ref={self.label_cd} role="count" fontSize={22} color={COLOR.gold} />
    </sprite>
  </node>
));

export const Encourage = (props: NodeProps) => place(button, props);
