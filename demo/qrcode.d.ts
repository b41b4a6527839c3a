/** What the demo uses of it; the package brings no types. */
declare module 'qrcode' {
  const codes: { toString(text: string, options: { type: 'svg' }): Promise<string> };
  export default codes;
}
