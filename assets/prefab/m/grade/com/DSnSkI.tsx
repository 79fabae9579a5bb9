/*
 * Draws a skin skill's icon with its lock, opening text and star count; a tap anywhere on the cell
 * runs showTip.
 */
import { art, Plate, Text, tappable, view } from '#kit';
import { DSnSkI } from '#s/m/grade/v/cells/DSnSkI';

/**
 * Later children are drawn on top: the black 80-wide mask dims the 78-wide icon but leaves the
 * lock and texts bright.
 */
export default view(DSnSkI, (self) =>
  tappable(
    <sprite name="DSnSkI" src={art('cell-3')} size={[92, 92]}>
      <sprite name="icon" ref={self.sp_icon} size={[78, 78]} />
      <sprite name="maskNd" node={self.maskNd} src={art('white')} size={[80, 80]} color="#000000" opacity={130} />
      <sprite name="suoNd" node={self.suoNd} src={art('lock')} y={10} />
      <Text name="openLb" ref={self.openLb} role="count" fontSize={18} y={-28} />
      <Plate solid name="xingNd" node={self.xingNd} size={[40, 28]} x={24} y={-30}>
        <Text name="xingLb" ref={self.xingLb} role="count" fontSize={18} />
      </Plate>
    </sprite>,
    { onTap: self.showTip },
  ),
);
