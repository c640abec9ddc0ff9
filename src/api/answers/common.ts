/** The server's ids are numbers or texts, and those that come through a link are always texts. */
export type Id = number | string
