import { Column, DialogPage, Picture, place, Ribbon, view } from '#kit';
import row from '#prefab/m/arena/topCpt/com/JCRIt';
import { SSBPRwd } from '#s/m/newAct/annive/v/SSBPRwd';

export default view(SSBPRwd, (self) => (
  <DialogPage name="SSBPRwd" size={[650, 806]} gap={14}>
    <Picture src="i/m/newAct/annive/stage" size={[590, 170]}>
      <Ribbon text="胜负皆有礼" />
    </Picture>
    <Column name="rows" node={self.rows} gap={10} />
    {place(row, { node: self.row, active: false })}
  </DialogPage>
));
