import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DeviceService } from '../core/DeviceService';
import { Injector } from '../core/Injector';
import { DeepLinkService } from '../navigation/DeepLinkService';
import { useAppSelector } from '../store/hooks';
import { StoreProvider } from './StoreProvider';
import { store } from './store';

function Screen() {
  const isActive = useAppSelector((state) => state.application.backgroundState === 'active');
  return <Text>{isActive && Injector.get(DeviceService) ? 'ready' : ''}</Text>;
}

test('the device reports before the first screen is drawn, and links find the store afterwards', () => {
  const links = new DeepLinkService();
  Injector.getInstance().inject(DeepLinkService, links);
  render(
    <StoreProvider>
      <Screen />
    </StoreProvider>,
  );
  expect(screen.getByText('ready')).toBeTruthy();
  expect(links.store).toBe(store);
});
