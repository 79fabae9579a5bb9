import { Plate, Text, tappable, view } from '#kit';
import { Caption, EntranceFace } from '#prefab/m/main/parts';
import { ActBtn } from '#s/m/activy/v/ActBtn';

export default view(ActBtn, (self) =>
  tappable(
    <EntranceFace name="ActBtn" icon={self.icon} label={self.caption}>
      <node name="effect" node={self.effect} y={17} scale={0.8} />
      <Plate name="timeBg" node={self.nodeEndTimeBg} size={[76, 22]} y={-42} active={false} />
      <Text name="time" ref={self.txtEndTime} role="count" fontSize={16} color="#6cf08a" y={-42} />
      <Text name="ms" ref={self.msEndTime} role="count" fontSize={16} color="#6cf08a" align="left" y={-43} />
      <sprite name="tag" node={self.tag} src="i/m/actIcn/img_shuangbei" scale={0.6} x={-20} y={36} active={false} />
      <Caption name="tip" ref={self.tip} fontSize={16} color="#ffe45c" y={10} />
    </EntranceFace>,
    { onTap: self.open },
  ),
);
