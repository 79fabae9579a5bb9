import { art, Badge, Bar, Btn, Card, COLOR, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SWTkIt } from '#s/m/newAct/shenYu/v/position/SWTkIt';

const SIDE = 246;

export default view(SWTkIt, (self) => (
  <Card name="SWTkIt" size={[632, 104]}>
    <Text ref={self.taskDesc} role="name" align="left" x={-296} y={24} />
    <Bar ref={self.taskPro} size={[250, 24]} x={-170} y={-18} label={{ ref: self.tProgBar }} />
    <ItemRow node={self.reward} side={76} x={72} />
    <Btn name="go" node={self.btn_noAchieme} tone="jade" form="s" text="前往" x={SIDE} onTap={self.go} />
    <Text node={self.spr_noAchieme} role="heading" fontSize={25} color={COLOR.caption} text="未达成" x={SIDE} />
    <Btn name="claim" node={self.btn_Achieme} form="s" text="领取" x={SIDE} onTap={self.claim}>
      <Badge x={52} y={16} />
    </Btn>
    <sprite node={self.spr_Achieme} src={art('seal-claimed')} scale={0.7} x={SIDE} />
  </Card>
));
