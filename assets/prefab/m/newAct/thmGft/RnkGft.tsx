import { Picture, Plate, Text, view } from '#kit';
import { ThmPag } from '#s/m/newAct/thmGft/v/ThmPag';
import { GiftPage } from './parts';

export default view(ThmPag, (self) => (
  <GiftPage self={self} name="RnkGft" title="奇珍异宝">
    <Picture ref={self.banner} src="i/com/vista/festival" size={[590, 330]}>
      <sprite name="icon" ref={self.icon} x={-150} y={10} />
      <sprite name="title" ref={self.title} x={130} y={70} />
      <Plate size={[300, 44]} x={130} y={-20}>
        <Text ref={self.tip} role="light" size={[284, 34]} />
      </Plate>
    </Picture>
    <Text name="more" ref={self.more} size={[560, 32]} />
  </GiftPage>
));
