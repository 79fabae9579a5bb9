import { DialogPage, Rich, view } from '#kit';
import { CTMsg } from '#s/m/com/createTeam/v/CTMsg';

export default view(CTMsg, (self) => (
  <DialogPage name="CTMsg" size={[650, 450]} buttons>
    <sprite src="i/com/fn/ally" size={[86, 86]} />
    <Rich ref={self.tip} fontSize={25} width={540} />
  </DialogPage>
));
