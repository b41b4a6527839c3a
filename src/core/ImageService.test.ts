import { Dimensions, PixelRatio } from 'react-native';
import { AppConfigService } from './AppConfigService';
import { ImageService, UrlImageService } from './ImageService';
import { ConfigurationProvider } from './server/ConfigurationProvider';

const urls = new UrlImageService('shop.example', 'https');

test.each([
  [
    'a host and a path',
    { Domain: 'r.example', Path: '/upload/a/b.png' },
    'https://r.example/upload/scale/120/91/2/a/b.png',
  ],
  [
    'a host with its scheme',
    { Domain: 'http://r.example', Path: '/upload/b.png' },
    'http://r.example/upload/scale/120/91/2/b.png',
  ],
  ["a path on the client's server", '/upload/b.png', 'https://shop.example/upload/scale/120/91/2/b.png'],
  [
    'a scaled picture',
    { Domain: 'r.example', Path: '/upload/scale/5/5/2/b.png' },
    'https://r.example/upload/scale/5/5/2/b.png',
  ],
  ['a whole address', 'https://cdn.example/upload/b.png', 'https://cdn.example/upload/scale/120/91/2/b.png'],
  [
    'a file of fixed sizes',
    { Domain: 'r.example', Path: '/img/a-normal.png' },
    'https://r.example/img/a-small.png',
  ],
  ['a record without a file', { Domain: 'r.example', Path: '//' }, 'https://r.example'],
  ['nothing', undefined, ''],
])('%s is asked for at its size', (_, reference, url) => {
  expect(urls.getScaleUrl(reference, 120.4, 90.6)).toBe(url);
});

describe('on a phone 360 points wide, three pixels each', () => {
  const file = { Domain: 'shop.кафе.рф', Path: '/upload/b.png' };
  const config = AppConfigService.getInstance();

  beforeEach(() => {
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 700, scale: 3, fontScale: 1 });
    jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
    ConfigurationProvider.getInstance().serverConfig = {
      protocol: 'https',
      domain: 'shop.example',
      ssid: 'KEY',
      applicationId: 'APP',
    };
  });
  afterEach(() => {
    jest.restoreAllMocks();
    config.updateConfig({});
  });

  test('sizes follow the configured quality', () => {
    config.updateConfig({ imageQuality: 1.5 });
    const images = new ImageService();
    expect(images.getProductImage(file)).toContain('/scale/810/456/2/');
    expect(images.getCategoryImage(file)).toContain('/scale/540/540/2/');

    config.updateConfig({ useSmallImageForProduct: true });
    expect(images.getProductImage('/img/size-1/b.png')).toBe('https://shop.example/img/size-2/b.png');
  });

  test('links of whole pictures and constructors name Cyrillic hosts in their ASCII form', () => {
    const images = new ImageService();
    expect(images.getConstructorImage(file)).toBe(
      'https://shop.xn--80akn5b.xn--p1ai/upload/scale/864/864/2/b.png',
    );
    expect(images.getBaseLink(file)).toBe('https://shop.xn--80akn5b.xn--p1ai/upload/b.png');
    expect(images.getBaseLink('/upload/b.png')).toBe('https://shop.example/upload/b.png');
    expect(images.getBaseLink({ Path: '/upload/b.png' })).toBeNull();
  });

  test('a modifier without a picture file has no picture', () => {
    const images = new ImageService();
    expect(images.getModifierImageUrl({ Domain: 'https://r.example', Path: '/upload/m.PNG' })).toBe(
      'https://r.example/upload/scale/70/70/2/m.PNG',
    );
    expect(images.getModifierImageUrl({ Domain: 'https://r.example', Path: '/upload/' })).toBe('');
  });
});
