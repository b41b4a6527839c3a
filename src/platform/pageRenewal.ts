/** For a guest who asks once more for a script that can't be had. Phones have everything from the start. */
export const renewPage = async (): Promise<void> => {};
