import { BIG, Btn, Picture, Text, view } from '#kit';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';

export default view(ActBnr, (self) => (
  <Picture name="ActBnr" ref={self.bg} src="i/m/newAct/com/bg_banner02" size={[BIG.width, 120]}>
    <sprite name="icon" ref={self.IconPic} />
    <sprite name="text" ref={self.desPic} />
    <Btn name="btn0" node={self.btn0} text="前往" width={140} x={236} active={false} onTap={self.go} />
    <Btn name="btn1" node={self.btn1} tone="red" form="s" text="前往" x={250} active={false} onTap={self.go} />
    <Text name="bought0" node={self.nBuyed0} role="title" fontSize={30} text="已购买" x={250} active={false} />
    <Text name="bought1" node={self.nBuyed1} role="title" fontSize={30} text="已购买" x={236} active={false} />
  </Picture>
));
