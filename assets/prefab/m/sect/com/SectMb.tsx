/*
 * A compact card for one post, with flag, post name and holder. The holder's text runs from x -22
 * to 98, inside the card's edge at 106.
 */
import { Card, Text, view } from '#kit';
import { SectMb } from '#s/m/sect/zongm/v/SectMb';
import { Holder } from './postCard';

export default view(SectMb, (self) => (
  <Card name="SectMb" size={[212, 136]}>
    <sprite name="flag" ref={self.s_Flag} size={[36, 36]} x={-68} y={44} />
    <Text ref={self.lb_ZW} role="heading" fontSize={25} align="left" x={-28} y={44} />
    <Holder self={self} side={68} x={-64} y={-16} room={120} />
  </Card>
));
