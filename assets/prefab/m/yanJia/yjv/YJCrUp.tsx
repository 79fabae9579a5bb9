/*
 * Shows a dialog for raising a core's star, with the core on top, the present and the next effect
 * in two equal cards, and the cost and button below.
 */
import { Card, DialogPage, Heading, Picture, Plate, Rich, Stars, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { YJCrUp } from '#s/m/yanJia/v/YJCrUp';

/**
 * The loop uses now and next both as a key of self and to choose the heading, so each word must
 * stay the name of a text field in YJCrUp; the const assertion is what lets self[field] be typed.
 */
export default view(
  YJCrUp,
  (self) => (
    <DialogPage size={[650, 894]} gap={8}>
      <Picture src="i/com/vista/abyss" size={[590, 340]}>
        <node node={self.n_Ani} y={6} scale={1.2} />
        <Plate solid size={[200, 42]} y={136}>
          <Text ref={self.lab_name} role="light" fontFamily="serif" fontSize={25} />
        </Plate>
        <Stars node={self.stars} lit={5} y={-134} scale={1.4} />
      </Picture>
      {(['now', 'next'] as const).map((field) => (
        <Card deep size={[590, 140]}>
          <Heading text={field === 'now' ? '当前效果' : '下一星效果'} line={160} y={42} />
          <Rich ref={self[field]} width={550} y={-18} />
        </Card>
      ))}
      <Cost ref={self.cost} />
      <MainBtn name="btn_starUp" node={self.btn_up} text="升星" onTap={self.onUp} />
      <FullMark node={self.n_Full} text="已满星" active={false} />
    </DialogPage>
  ),
  { title: '核心升星' },
);
