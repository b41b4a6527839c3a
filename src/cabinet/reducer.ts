import type { AppAction } from '../store/types';
import type { CabinetState, UserProfile } from './types';

const noProfile: UserProfile = {
  name: '',
  surname: '',
  patronymic: '',
  email: '',
  phone: '',
  gender: null,
  receive_email: false,
  receive_sms: false,
};

const initialState: CabinetState = { auth: false, profile: noProfile };

export function cabinet(state = initialState, action: AppAction): CabinetState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
