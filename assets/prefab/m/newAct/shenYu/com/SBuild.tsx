import { art, Text, view } from '#kit';
import { SBuild } from '#s/m/newAct/shenYu/main/v/SBuild';

const plate = art('strip');

export default view(SBuild, (self) => (
  <node name="SBuild">
    <node name="level" node={self.level} y={-30}>
      <Text name="name" ref={self.levelText} role="count" fontSize={18} color="#fff0c0" outline={['#2b1408', 3]} />
    </node>
    <node name="info" node={self.info} active={false}>
      <node name="city" node={self.city} y={-104}>
        <sprite src={plate} size={[150, 36]} color="#123" opacity={170} />
        <Text ref={self.cityName} role="count" fontSize={22} color="#ffe6a0" outline={['#2b1408', 3]} x={14} />
      </node>
      <node name="altrl" node={self.altrl} y={66}>
        <node name="head" node={self.head} scale={0.52} x={-2} y={34} />
        <Text name="text" ref={self.text} role="count" fontSize={17} outline={['#2b1408', 3]} y={-6} />
        <Text name="time" ref={self.time} role="count" fontSize={17} color="#8affb0" outline={['#2b1408', 3]} y={-26} />
      </node>
      <node name="drag" node={self.drag} y={110}>
        <node name="layout">
          <sprite name="camp" ref={self.dragCamp} x={-30} />
          <sprite name="name" ref={self.dragName} x={24} />
        </node>
        <Text name="time" ref={self.dragTime} role="count" fontSize={18} outline={['#2b1408', 3]} y={-28} />
      </node>
    </node>
  </node>
));
