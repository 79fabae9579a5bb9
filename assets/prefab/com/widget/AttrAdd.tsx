import { art, COLOR, Strip, Text } from '#kit';

export default (
  <Strip name="AttrAdd">
    <sprite name="icon" size={[26, 26]} x={-140} />
    <Text name="txtAttr" align="left" size={[176, 32]} x={-120} />
    <sprite name="imgUp" src={art('arrow-up')} x={70} />
    <Text name="txtAdd" role="number" align="left" size={[72, 32]} x={84} />
    <Text name="man" fontSize={19} color={COLOR.red} text="已满级" x={112} />
  </Strip>
);
