import { art, Card, DialogPage, Heading, Rich, Scroll, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Vista } from '#prefab/m/rahi/parts';
import { PRahCh } from '#s/m/player/info/v/aliens/PRahCh';

export default view(PRahCh, (self) => (
  <DialogPage name="PRahCh" size={[650, 797]} gap={8}>
    <Vista mood="frost" size={[590, 430]}>
      <sprite src={art('rays')} size={[480, 400]} color="#ffd877" opacity={110} />
      <node name="nEahIcn" node={self.nEahIcn} y={36} />
      <Power ref={self.power} y={-172} />
    </Vista>
    <Heading line={190} label={{ ref: self.chpAct }} />
    <Scroll size={[590, 236]} ground={<Card deep />} inset={14}>
      <Rich name="rSuitEffct" ref={self.rSuitEffct} fontSize={21} align="left" width={550} />
    </Scroll>
  </DialogPage>
));
