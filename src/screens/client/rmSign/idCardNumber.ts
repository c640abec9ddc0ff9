/** Region, date of birth, three digits and the check character. The server checks the rest. */
export const isIdCardNumber = (text: string) =>
  /^[1-9]\d{5}[1-9]\d{3}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/.test(text)
