import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { DeliveryAddressType } from '../types';

interface DeliveryAddressTypeSelectProps {
  /** A `DeliveryAddressType`. */
  type: number;
  onTypeChange: (type: number) => void;
  disabled?: boolean;
  /** The kind is all that is missing: the select insists on it. */
  typeSelectOnly?: boolean;
  warningMessage?: string;
}

/** A flat, a private house or an organisation. */
export function DeliveryAddressTypeSelect({
  type,
  onTypeChange,
  disabled,
  typeSelectOnly,
  warningMessage,
}: DeliveryAddressTypeSelectProps) {
  const { orderDeliveryTypeShowFlat, orderDeliveryTypeShowHouse, orderDeliveryTypeShowOrg } =
    Injector.get(ViewSettingsService);
  const { flatAddress, houseAddress, organizationAddress } = Theme.dictionary.input;
  const kinds = [
    { kind: DeliveryAddressType.Flat, label: flatAddress, isOffered: orderDeliveryTypeShowFlat },
    { kind: DeliveryAddressType.House, label: houseAddress, isOffered: orderDeliveryTypeShowHouse },
    { kind: DeliveryAddressType.Org, label: organizationAddress, isOffered: orderDeliveryTypeShowOrg },
  ].filter(({ isOffered }) => isOffered);

  const isMissing = typeSelectOnly && type === DeliveryAddressType.Unset;
  const message = typeSelectOnly
    ? isMissing && warningMessage
    : AppConfigService.getInstance().selectOrderDeliveryTypeMessage || warningMessage;
  const choose = (kind: number) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    onTypeChange(kind);
  };
  return (
    <View style={[disabled && styles.disabled, isMissing && styles.missing]}>
      {message && (
        <View style={styles.message}>
          {typeSelectOnly && <Icon name="information-circle-outline" color={colors.error} />}
          <Text style={[fonts.error, styles.messageText]}>{message}</Text>
        </View>
      )}
      <View role="radiogroup">
        {kinds.map(({ kind, label }) => (
          <PressSurface
            key={kind}
            role="radio"
            checked={kind === type}
            disabled={disabled}
            hitSlop={0}
            onPress={() => choose(kind)}
            style={styles.row}
          >
            <Icon
              type="material"
              size={25}
              name={kind === type ? 'radio-button-on' : 'radio-button-off'}
              color={kind === type ? uiColors.button : fonts.caption.color}
            />
            <Text style={[fonts.title, styles.label]}>{label}</Text>
          </PressSurface>
        ))}
      </View>
    </View>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  disabled: { opacity: 0.4 },
  missing: {
    padding: sizes.halfPadding,
    borderWidth: 1,
    borderRadius: radius.card,
    borderColor: colors.error,
  },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    marginBottom: sizes.halfPadding,
  },
  messageText: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding, minHeight: 40 },
  label: { flex: 1 },
});
