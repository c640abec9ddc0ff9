/** Android recharges through WeChat. `package.json` keeps Play billing out of its build. */
export const appStore = {}
