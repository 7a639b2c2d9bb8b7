import { useState } from 'react';

import type { ScreenProps } from '@/routes/screen';

import type { ScheduleParams } from '../rules/scheduleParams';
import { ScheduleDeliveryComponent } from './ScheduleDeliveryComponent';

/** The route stays mounted when it is opened again: new parameters get a fresh screen by a new `key`. */
export function ModalScheduledDelivery({
  route: { params },
}: ScreenProps<ScheduleParams | undefined>) {
  const [visit, setVisit] = useState({ params, count: 0 });
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 });
  return <ScheduleDeliveryComponent key={visit.count} params={visit.params ?? {}} />;
}
