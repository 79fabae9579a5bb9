/*
 * Draws a number picker: a readout between buttons for the minimum, the maximum and steps of one
 * and ten, with a preview and a submit button below. The buttons have no tap handlers here; they
 * reach NumSel as nodes, so the component has to attach the behaviour.
 */
import type { Bindings } from '#engine/markup';
import { art, Btn, Column, Row, StepBtn, Text, view } from '#kit';
import { NumSel } from '#s/com/NumSel';

/** The number with its step buttons. */
export function Steps({ self }: { self: Bindings<NumSel> }) {
  // Shared by the four text buttons; as const keeps form and tone as literal types, where a plain
  // object would widen them to string.
  const small = { form: 's', tone: 'paper', width: 74 } as const;
  return (
    <Row name="steps" gap={6}>
      <Btn {...small} name="min" node={self.btnMin} text="最小" />
      <Btn {...small} name="less10" node={self.btnLess10} text="-10" />
      <StepBtn kind="minus" node={self.btnLess} width={52} />
      <sprite name="well" src={art('field')} size={[96, 46]}>
        <Text ref={self.LabelNum} role="number" fontSize={26} size={[84, 36]} text="1" />
      </sprite>
      <StepBtn kind="plus" node={self.btnPlus} width={52} />
      <Btn {...small} name="plus10" node={self.btnPlus10} text="+10" />
      <Btn {...small} name="max" node={self.btnMax} text="最大" />
    </Row>
  );
}

/**
 * The preview button starts inactive and without a text, so it needs both before it is of use.
 */
export default view(NumSel, (self) => (
  <Column name="NumSel" size={[532, 136]}>
    <Steps self={self} />
    <Row name="buttons" gap={40}>
      <Btn name="preview" node={self.btnPreview} tone="jade" active={false} />
      <Btn name="submit" node={self.btnSubmit} text="确定" />
    </Row>
  </Column>
));
