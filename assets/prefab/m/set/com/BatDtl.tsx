import { DialogPage, Heading, Strip, Text, view } from '#kit';
import { BatDtl } from '#s/m/set/v/BatDtl';

export default view(BatDtl, (self) => (
  <DialogPage name="BatDtl" size={[520, 320]}>
    <Heading line={90} label={{ ref: self.Des }} />
    {[0, 1, 2].map((line) => (
      <Strip size={[400, 44]}>
        <Text ref={self.totals[line]} role="number" fontSize={24} />
      </Strip>
    ))}
  </DialogPage>
));
