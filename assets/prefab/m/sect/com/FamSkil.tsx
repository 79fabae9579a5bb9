/*
 * A skill tile that is tappable as a whole and calls `openTip`. `l_NAct` lies over the icon's
 * centre, and the level text sits inside `N_lev`, so hiding that plate hides the number too.
 */
import { Plate, Text, tappable, view } from '#kit';
import { FamSkil } from '#s/m/sect/fam/v/FamSkil';

export default view(FamSkil, (self) =>
  tappable(
    <node name="FamSkil" size={[112, 130]}>
      <sprite name="frame" ref={self.img_kuang} size={[96, 96]} y={16} />
      <sprite name="icon" ref={self.s_icon} size={[78, 78]} y={16} />
      <Text ref={self.l_NAct} role="count" y={16} />
      <Plate solid node={self.N_lev} size={[36, 28]} x={32} y={-18}>
        <Text ref={self.l_lev} role="count" fontSize={18} />
      </Plate>
      <Text ref={self.l_name} role="name" fontSize={20} size={[112, 28]} y={-50} />
    </node>,
    { onTap: self.openTip },
  ),
);
