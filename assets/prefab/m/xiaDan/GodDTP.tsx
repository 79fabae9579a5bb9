import { DialogPage, Grid, Heading, Picture, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { GodDTP } from '#s/m/xiaDan/v/GodDTP';
import { AttrLine } from './parts';

export default view(GodDTP, (self) => (
  <DialogPage name="GodDTP" size={[650, 600]} gap={10} justify="start">
    <Picture src="i/com/top/ember" size={[590, 190]}>
      {[1, 2, 3, 4].map((kind) => (
        <sprite src={`e/prefab/shendan/sd_${kind}`} scale={0.7} x={130 * kind - 325} y={32} />
      ))}
      <Power ref={self.fightValue} y={-56} />
    </Picture>
    <Heading text="基础属性" line={170} />
    <Grid name="tAttr" node={self.tAttr} width={590}>
      <AttrLine width={291} />
    </Grid>
    <Heading text="升阶加成" line={170} />
    <Grid name="bAttr" node={self.bAttr} width={590}>
      <AttrLine width={291} />
    </Grid>
  </DialogPage>
));
