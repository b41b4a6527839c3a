import { Injector, type ServiceClass } from './Injector';

abstract class Printer {
  static _getName() {
    return 'printer';
  }
  abstract print(): string;
}

class KitchenPrinter extends Printer {
  print() {
    return 'kitchen';
  }
}

class BarPrinter extends Printer {
  print() {
    return 'bar';
  }
}

class Scales {
  static _getName() {
    return 'scales';
  }
  weigh() {
    return 1;
  }
}

const injector = Injector.getInstance();

afterEach(() => {
  injector.clear(Printer);
  injector.clear(Scales);
});

test('a service is found by the class that it was registered under, the last one registered', () => {
  injector.inject(Printer, new KitchenPrinter());
  expect(Injector.get(Printer).print()).toBe('kitchen');

  injector.inject(Printer, new BarPrinter());
  expect(Injector.get(Printer).print()).toBe('bar');

  injector.clear(Printer);
  expect(() => Injector.get(Printer)).toThrow('No instance for printer in injector');
});

test('a wrong registration throws and leaves the entry as it was', () => {
  injector.inject(Printer, new KitchenPrinter());

  const asPrinter = new Scales() as unknown as Printer;
  expect(() => injector.inject(Printer, asPrinter)).toThrow('Scales is not instance of Printer');
  expect(Injector.get(Printer).print()).toBe('kitchen');

  const nameless = class Nameless {} as unknown as ServiceClass<object>;
  expect(() => injector.inject(nameless, new Scales())).toThrow('Scales should have _getName function');
});
