import { Bar, Btn, Card, view } from '#kit';
import { ExpItems } from '#prefab/com/expStrip';
import { AtTop } from '#prefab/m/grade/marks';
import { HroLvl } from '#s/m/hero/v/grow/HroLvl';
import { Banner } from './com/HroTop';
import { Effect, UnderCards } from './parts';

export default view(HroLvl, (self) => (
  <UnderCards name="HroLvl">
    <Banner />
    <Effect ref={self.effect} />
    <Card size={[652, 214]}>
      <node name="step" node={self.nStep}>
        <Bar ref={self.bar} width={600} y={76} label={{ ref: self.tExp }} />
        <ExpItems ref={self.strip} x={-116} y={-22} />
        <Btn name="bOne" node={self.bOne} text="升1级" x={208} y={14} onTap={self.onOne} />
        <Btn name="bFive" node={self.bFive} tone="jade" text="升5级" x={208} y={-58} onTap={self.onFive} />
      </node>
      <AtTop node={self.nFull} />
    </Card>
  </UnderCards>
));
