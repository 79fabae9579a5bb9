import { art, Bar, Card, DialogPage, Picture, Text, tappable, VirtualList, view } from '#kit';
import { Head, Help } from '#prefab/com/widgets';
import { SEARCH_RULES } from '#s/m/newAct/shenYu/search/kinds';
import { SealField } from '#s/m/newAct/shenYu/search/v/SealField';
import { SYSoulWell } from '#s/m/newAct/shenYu/search/v/SYSoulWell';

const field = view(SealField, (self) =>
  tappable(
    <Card name="SealField" size={[134, 146]}>
      <Head ref={self.head} side={76} y={18} />
      <sprite name="add" node={self.add} src={art('step-plus')} size={[54, 54]} y={18} />
      <Text ref={self.caption} role="caption" size={[122, 28]} y={-50} />
    </Card>,
    { onTap: self.pick },
  ),
);

export default view(SYSoulWell, (self) => (
  <DialogPage name="SYSoulWell" size={[650, 800]} gap={10}>
    <Picture src="i/com/top/abyss" size={[590, 270]}>
      <node name="figure" node={self.figure} y={-20} scale={0.86} />
      <Bar ref={self.bar} tone="blue" size={[400, 26]} y={-108} label={{ ref: self.progress }} />
      <Help name="btn_help" msgId={SEARCH_RULES.wells} x={258} y={104} />
    </Picture>
    <Text ref={self.wanted} size={[590, 32]} />
    <VirtualList
      name="fields"
      ref={self.fields}
      render={self.renderField}
      item={field}
      lanes={4}
      gap={8}
      inset={12}
      size={[590, 336]}
      ground={<Card deep />}
    />
  </DialogPage>
));
