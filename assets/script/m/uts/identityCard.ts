const FORM = /^\d{6}(18|19|20)?\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i;
/** The province-level codes of GB/T 2260, and those for Taiwan, Hong Kong, Macao and abroad. */
const PROVINCE = /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|81|82|91)/;
const CHECK_CHARACTERS = '10X98765432';
const FULL_LENGTH = 18;

/** ISO 7064 MOD 11-2. */
function checkCharacter(code: string): string {
  const sum = [...code.slice(0, -1)].reduce((total, digit) => (total + Number(digit)) * 2, 0);
  return CHECK_CHARACTERS[sum % 11];
}

function faultOf(code: string): string | undefined {
  if (!FORM.test(code)) return '身份证号格式错误';
  if (!PROVINCE.test(code)) return '地址编码错误';
  if (code.length === FULL_LENGTH && code.at(-1) !== checkCharacter(code)) return '校验位错误';
  return undefined;
}

/** Checks an identity-card number; the page's alert box tells the player what is wrong with it. */
export function IdentityCodeValid(code: string): boolean {
  const fault = faultOf(code);
  if (fault) alert(fault);
  return !fault;
}
