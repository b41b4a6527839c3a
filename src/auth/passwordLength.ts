/** Whatever is chosen as a password must fit into the field that asks for it. */
export const LONGEST_PASSWORD = 10;
