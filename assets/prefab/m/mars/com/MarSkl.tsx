/*
 * Draws an 88 by 88 skill cell that opens its tip when tapped anywhere.
 */
import { art, Plate, Text, tappable, view } from '#kit';
import { MarSkl } from '#s/m/mars/v/com/MarSkl';

/**
 * The label's plate reaches from -20 down to -46 and the corner mark out to 51, both past the
 * frame's edge at 44. A parent that clips to 88 by 88 would cut them.
 */
export default view(MarSkl, (self) =>
  tappable(
    <sprite name="MarSkl" src={art('cell-5')} size={[88, 88]}>
      <sprite name="sp_icon" ref={self.sp_icon} size={[74, 74]} />
      <Plate solid name="nde_initiA" node={self.nde_initiA} size={[56, 26]} y={-33}>
        <Text role="light" fontSize={17} text="主动" />
      </Plate>
      <sprite name="goldCicon" node={self.goldCicon} src="i/m/mars/img_biaoshi1" size={[38, 38]} x={32} y={32} />
    </sprite>,
    { onTap: self.showTip },
  ),
);
