import { Heading, Picture, Rich, Row, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Dais } from '#prefab/m/boss/com/stage';
import { RkBSTp } from '#s/m/boss/rnkCpt/v/RkBSTp';

export default view(RkBSTp, (self) => (
  <Popup self={self} name="RkBSTp" size={[650, 860]} title="" label={{ ref: self.bossName }}>
    <Picture src="i/m/boss/rnkCpt/top" size={[590, 400]}>
      <Dais figure={self.avatar} y={-112} scale={0.9} />
    </Picture>
    <Heading text="首领介绍" line={170} />
    <Rich ref={self.intro} width={560} />
    <Heading text="挑战攻略" line={170} />
    <Rich ref={self.handbook} width={560} />
    <Heading text="奖励一览" line={170} />
    <Row node={self.awards} height={100} gap={12} scale={0.9} />
  </Popup>
));
