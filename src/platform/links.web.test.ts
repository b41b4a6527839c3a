import { safeLink } from './linkGuard';
import { canOpenLink, openLink } from './links';

test.each([
  ['https://example.com/a?b=1#c', 'https://example.com/a?b=1#c'],
  [' HTTP://example.com\n', 'HTTP://example.com'],
  ['tel:+79990000000', 'tel:+79990000000'],
  ['mailto:a@example.com', 'mailto:a@example.com'],
  ['market://details?id=app', 'market://details?id=app'],
  ['bank100000000004://qr.example/A1', 'bank100000000004://qr.example/A1'],
  ['javascript:alert(1)', undefined],
  ['JavaScript:alert(1)', undefined],
  [' \u0001javascript:alert(1)', undefined],
  ['java\nscript:alert(1)', undefined],
  ['ja\tvascript\r:alert(1)', undefined],
  ['java\u0000script:alert(1)', undefined],
  ['javascript&#58;alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['file:///etc/passwd', undefined],
  ['blob:https://example.com/1', undefined],
  ['content://contacts', undefined],
  ['intent://scan#Intent;scheme=file;end', undefined],
  ['//example.com', undefined],
  ['/mobile-rules', undefined],
  ['', undefined],
])('the link %j is opened as %j', (link, opened) => {
  expect(safeLink(link)).toBe(opened);
});

test('blanks without end hold nobody up', () => {
  const begun = Date.now();
  expect(safeLink(`https://example.com/${' '.repeat(100_000)}a`)).toHaveLength(100_021);
  expect(Date.now() - begun).toBeLessThan(1000);
});

describe('a browser', () => {
  const open = jest.spyOn(window, 'open');
  afterEach(() => open.mockReset());

  test.each([
    ['https://example.com', true],
    ['MAILTO:a@example.com', true],
    ['tel:112', true],
    ['market://details?id=app', false],
    ['tg://resolve?domain=bot', false],
    ['javascript:alert(1)', false],
  ])('says of %s that it can be opened: %s', async (link, expected) => {
    expect(await canOpenLink(link)).toBe(expected);
  });

  it('opens a page in a window that has no hold on ours', async () => {
    const opened = { opener: window } as unknown as Window;
    open.mockReturnValue(opened);
    await openLink('https://example.com');
    expect(open).toHaveBeenCalledWith('https://example.com', '_blank');
    expect(opened.opener).toBeNull();
  });

  it('fails when the window is blocked, when the link is unsafe and when only an application could open it', async () => {
    open.mockReturnValue(null);
    await expect(openLink('https://example.com')).rejects.toThrow('blocked');
    open.mockClear();
    await expect(openLink('java\tscript:alert(1)')).rejects.toThrow();
    await expect(openLink('yandexmaps://?z=16')).rejects.toThrow();
    expect(open).not.toHaveBeenCalled();
  });
});
