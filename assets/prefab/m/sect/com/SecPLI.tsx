/*
 * One privilege row with icon and description. The red text and the activated mark share x 204, so
 * they are alternatives.
 */
import { Card, COLOR, Text, view } from '#kit';
import { SecPLI } from '#s/m/sect/zongm/v/SecPLI';

export default view(SecPLI, (self) => (
  <Card name="SecPLI" size={[574, 96]}>
    <sprite ref={self.s_icon} size={[72, 72]} x={-234} />
    <Text ref={self.l_desc} align="left" size={[300, 64]} x={-184} />
    <Text ref={self.l_jihuo} color={COLOR.red} fontSize={20} x={204} />
    <sprite node={self.n_YJH} src="i/com/b/img_yijihuo" x={204} />
  </Card>
));
