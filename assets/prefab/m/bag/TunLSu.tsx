/*
 * Lays out the popup for a refining level-up: the old and the new level with an arrow between
 * them, rows of attributes with their gains in green, and a button that closes it. The TunLSu
 * component supplies the levels and the button's label.
 */
import { art, Btn, COLOR, Column, Row, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { TunLSu } from '#s/m/bag/v/refine/TunLSu';

/**
 * The row in ndAttrContainer has names on its children but no refs, so renaming one can break
 * whatever looks it up by name.
 */
export default view(TunLSu, (self) => (
  <Popup self={self} name="TunLSu" size={[580, 580]} title="炼化升级">
    <sprite src="i/m/bag/cauldron" size={[150, 150]} />
    <Row name="levels" gap={24}>
      <Text ref={self.lblCurrentLv} role="number" fontSize={34} />
      <sprite src={art('arrow')} />
      <Text ref={self.lblTargetLv} role="number" fontSize={34} color={COLOR.greenInk} />
    </Row>
    <Column name="attrs" node={self.ndAttrContainer} gap={8}>
      <Strip name="row" size={[460, 40]}>
        <sprite name="Sprite" size={[26, 26]} x={-190} />
        <Text name="Label" align="left" x={-166} />
        <Text name="LabelAtt" role="number" x={10} />
        <Text name="LabelAttAdd" role="number" color={COLOR.greenInk} x={150} />
      </Strip>
    </Column>
    <Btn name="ndConfirm" width={200} label={{ ref: self.lblConfirmTitle }} onTap={self.colse} />
  </Popup>
));
