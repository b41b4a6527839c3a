import type { ComponentType } from 'react';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import type { SheetDrawing } from '../../navigation/routeParams';
import { SimpleSelectBottomSheet, type SimpleSelectBottomSheetProps } from './SimpleSelectBottomSheet';

const drawListSheet: SheetDrawing = (input) => <SimpleSelectBottomSheet {...input} />;

/** Lets the guest choose from rows. */
export const showListSheet = (
  service: ApplicationNavigationService,
  params: SimpleSelectBottomSheetProps,
): void => service.showBottomSheet(drawListSheet, { goBack: service.goBack, ...params });

/** Shows a view in the list sheet. `params` go to both. */
export const showComponentBottomSheet = <Props extends object>(
  service: ApplicationNavigationService,
  CustomView: ComponentType<Props>,
  params?: Partial<NoInfer<Props>> & SimpleSelectBottomSheetProps,
): void => service.showBottomSheet(drawListSheet, { CustomView, goBack: service.goBack, ...params });
