import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { BonusSystems } from '../../auth/types';
import { Injector } from '../../core/Injector';
import { RouteNames } from '../../navigation/routeNames';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { bonusSystemSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { Divider } from '../../ui/forms/Divider';
import type { FormValues } from '../../ui/forms/FormField';
import { FormItem } from '../../ui/forms/FormItem';
import { Switch } from '../../ui/forms/Switch';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { userProfileSelector } from '../selectors';
import { saveProfile } from '../thunks';
import type { UserProfile } from '../types';
import { isEdited, withValues } from './edits';
import { getCabinetProfileForm } from './profileForm';

const inputs = (state: RootState) => ({
  profile: userProfileSelector(state),
  profileSaving: state.cabinet.profileSaving,
  showPasswordChangeButton: bonusSystemSelector(state) === BonusSystems.PASSWORD,
});

interface ProfileProps
  extends Pick<ApplicationScreenProps, 'navigation' | 'route'>,
    ReturnType<typeof inputs> {
  saveProfile: (profile: UserProfile) => void;
}

interface ProfileState {
  stored: UserProfile;
  /** What the guest has changed stays here until he saves it. */
  edited: UserProfile;
}

/** What the restaurant knows of the guest. Each row opens the form on its field. */
class Profile extends BottomButtonScreen<ProfileProps, ProfileState> {
  override state: ProfileState = { stored: this.props.profile, edited: this.props.profile };

  static getDerivedStateFromProps({ profile }: ProfileProps, { stored }: ProfileState): ProfileState | null {
    return profile === stored ? null : { stored: profile, edited: profile };
  }

  private readonly openForm = (focusIndex: number) =>
    this._navigationService.navigate(RouteNames.FORM_SCREEN, {
      form: getCabinetProfileForm(this.state.edited, focusIndex),
      saveForm: this.keepValues,
    });

  private readonly keepValues = (values: FormValues) =>
    this.setState(({ edited }) => ({ edited: withValues(edited, values) }));

  private readonly changePassword = () => this._navigationService.navigate(RouteNames.CHANGE_PASSWORD_SCREEN);

  override onButtonPress(): void {
    this.props.saveProfile(this.state.edited);
  }

  override renderContent(): ReactNode {
    const { profileSaving, showPasswordChangeButton } = this.props;
    const rows = Object.values(getCabinetProfileForm(this.state.edited));
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.rows}>
          {rows.map((field, row) => (
            <View key={field.name}>
              {row > 0 && <Divider />}
              <FormItem
                item={field}
                borderTop={row === 0}
                animationIndex={row + 1}
                // The answer replaces what is edited meanwhile.
                disabled={profileSaving}
                onPress={() => this.openForm(field.index)}
              />
            </View>
          ))}
          {showPasswordChangeButton && (
            <>
              <Divider />
              <FormItem
                item={{ value: Theme.dictionary.cabinet.changePassword, button: true }}
                animationIndex={rows.length + 1}
                onPress={this.changePassword}
              />
            </>
          )}
        </View>
        {this.renderNews()}
      </ScrollView>
    );
  }

  private renderNews(): ReactNode {
    const { cabinetShowNotifyEmail, cabinetShowNotifySms } = Injector.get(ViewSettingsService);
    const { subscribeEmail, subscribeSms } = Theme.dictionary.cabinet;
    return (
      <View>
        {cabinetShowNotifyEmail === true && this.renderSwitch('receive_email', subscribeEmail)}
        {cabinetShowNotifySms === true && this.renderSwitch('receive_sms', subscribeSms)}
      </View>
    );
  }

  private renderSwitch(field: 'receive_email' | 'receive_sms', label: string): ReactNode {
    return (
      <Switch
        label={label}
        value={this.state.edited[field]}
        disabled={this.props.profileSaving}
        onValueChange={(isOn) => this.setState(({ edited }) => ({ edited: { ...edited, [field]: isOn } }))}
      />
    );
  }

  override renderButton(): ReactNode {
    const { stored, edited } = this.state;
    return this.getButton({
      label: Theme.dictionary.basic.save,
      disabled: !isEdited(stored, edited),
      loading: this.props.profileSaving,
    });
  }
}

export const ProfileScreen = connect(inputs, { saveProfile })(Profile);

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  content: { gap: sizes.padding, paddingVertical: sizes.padding },
  // Locked rows let it through.
  rows: { backgroundColor: uiColors.card },
});
