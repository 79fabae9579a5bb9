/*
 * Celebrates a gained ride by placing the Riding track on the rays, with a name and a time line
 * below. The time is a plain label, so DeTLGet writes its text itself.
 */
import { Text, view } from '#kit';
import { DeTLGet } from '#s/m/grade/v/psychic/DeTLGet';
import { Celebration } from './celebration';
import { Riding } from './riding';

export default view(DeTLGet, (self) => (
  <Celebration name="DeTLGet" onTap={self.colse}>
    <sprite name="titleSp" src="i/com/g/img_gongxihuode" y={400} />
    <Riding ref={self.ride} y={-20} />
    <Text name="lbl_Nme" ref={self.lbl_Nme} role="title" y={-220} />
    <Text name="time" ref={self.time} role="light" y={-330} />
  </Celebration>
));
