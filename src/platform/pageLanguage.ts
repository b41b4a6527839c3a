/** For screen readers and translators; a phone's know it from the phone. */
export function setPageLanguage(_language: string): void {}
