import { art, COLOR, Picture, Plate, Text, view } from '#kit';
import { ThmPag } from '#s/m/newAct/thmGft/v/ThmPag';
import { GiftPage } from './parts';

export default view(ThmPag, (self) => (
  <GiftPage self={self} name="TmLtGf" title="限时特惠">
    <Picture src="i/m/newAct/thmGft/bargain" size={[590, 380]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} x={-130} y={20} />
      <sprite src={art('pedestal')} x={-130} y={-120} />
      <sprite name="icon" ref={self.icon} scale={1.9} x={-130} y={-170} />
      <sprite name="title" ref={self.title} x={150} y={10} />
      <Plate size={[220, 46]} x={150} y={-80}>
        <Text ref={self.price} role="light" fontSize={24} />
      </Plate>
    </Picture>
  </GiftPage>
));
