/*
 * The leader's wide plate: post, holder details and a privileges button. `onDark` picks light text
 * for the solid plate; that text runs from x -54 to 146.
 */
import { Btn, Plate, view } from '#kit';
import { SectLd } from '#s/m/sect/zongm/v/SectLd';
import { Holder } from './postCard';

export default view(SectLd, (self) => (
  <Plate solid name="SectLd" size={[600, 132]}>
    <sprite name="post" ref={self.s_ZW} x={-232} />
    <Holder self={self} side={96} x={-110} y={4} room={200} onDark />
    <Btn name="bt_TQ" node={self.bt_TQ} form="s" tone="jade" text="宗主特权" onTap={self.openPrivileges} x={224} />
  </Plate>
));
