import { art, BIG, BigPage, Column, Plate, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { FaySta } from '#s/m/fairy/v/window/FaySta';
import { BELOW, FairySkills, STAGE, TALLER } from './com/parts';

export default view(FaySta, (self) => (
  <BigPage name="FaySta" grows="stage" most={TALLER} gap={8}>
    <node name="stage" size={[BIG.width, STAGE]}>
      <Plate solid size={[64, 264]} x={268} y={20} />
      <Column name="stars" node={self.stars} gap={4} x={268} y={20}>
        <sprite src={art('star-on')} size={[44, 44]} />
      </Column>
    </node>
    <node name="below" size={[BIG.width, BELOW]}>
      <FairySkills row={self.skills} y={17} />
      <node name="owned" node={self.owned}>
        <Attrs ref={self.attrs} anchor={[0.5, 1]} y={-60} />
        <node name="raising" node={self.raising} y={-196}>
          <Cost ref={self.cost} x={-120} />
          <MainBtn name="btn_star" node={self.btn_star} text="升星" onTap={self.starUp} x={206} />
        </node>
        <FullMark node={self.full} text="已满星" y={-196} active={false} />
      </node>
    </node>
  </BigPage>
));
