import { days } from '@/config/appConstants/storeHours';
import type { OperatingHours, StoreSummary } from '@/records/store';
import type { Dayjs } from '@/utils/time/dateTime';

/** How a store works on one day after another, as seen from a moment on its own clock. */
export interface Plan {
  /** Kilometres north and east of the country's default location. */
  at: [north: number, east: number];
  hours: (now: Dayjs) => OperatingHours[];
  /** Why the store is closed although its hours say otherwise, or open in spite of them. */
  status?: StoreSummary['status'];
  /** In which it is open on a holiday. */
  holidayHours?: { from: string; to: string };
  /** In which it takes no orders, on every day. */
  closure?: { from: string; to: string };
  /** Only in countries that have the courier service. */
  deliveryPartner?: string;
  /** Half the side of the square in which it delivers, in degrees, where that is not the usual. */
  deliveryReach?: number;
  /** Metres by road that its riders go in India, where that is more than the usual. */
  longRides?: number;
  deliversFree?: boolean;
  /** Minutes that its riders drive at most, where a country lets each store say so. */
  driveTime?: number;
  /** Takes orders only for later, or only for now. */
  takesOnly?: 'later' | 'now';
  /** Takes part in events, besides its usual orders. */
  holdsEvents?: boolean;
  /** Order types; by default all that the country has. */
  services?: string[];
  collectionPoints?: string[];
  amenities?: string[];
}

const everyDay = (from: string, to: string): OperatingHours => ({
  day: 'EVERYDAY',
  availableHours: { from, to },
});

/** A week of the same hours. Those past midnight are written as the end of one day and the start of the next. */
function week(from: string, to: string, isOpen: (weekday: number) => boolean = () => true) {
  const entries: OperatingHours[] = [];
  for (let weekday = 0; weekday < 7; weekday++) {
    if (!isOpen(weekday)) continue;
    const isLate = to < from;
    entries.push({ day: days[weekday], availableHours: { from, to: isLate ? '23:59' : to } });
    if (isLate) {
      entries.push({ day: days[(weekday + 1) % 7], availableHours: { from: '00:00', to } });
    }
  }
  return entries;
}

const inMinutes = (now: Dayjs, minutes: number) => {
  const then = now.add(minutes, 'minute');
  return then.subtract(then.minute() % 5, 'minute').format('HH:mm');
};

/** One store for every state that the app tells apart, in all directions from the default location. */
export const plans: Plan[] = [
  {
    at: [0.35, 0.25],
    hours: () => [everyDay('00:00', '23:59')],
    collectionPoints: ['in-store', 'drive-thru', 'curb-side'],
    amenities: ['24x7', 'wheelchairAccess', 'driveThru', 'freeWifi', 'parking'],
  },
  {
    at: [-0.9, 0.7],
    hours: () => week('07:00', '02:00'),
    amenities: ['freeWifi', 'kiosks'],
    deliveryReach: 0.001,
  },
  // Always about to close, with a few minutes left for orders.
  {
    at: [1.1, -1.0],
    hours: (now) => week(inMinutes(now, -600), inMinutes(now, 40)),
    amenities: ['contactless'],
    driveTime: 1,
  },
  // Always closed today.
  { at: [-1.6, -1.2], hours: (now) => week('10:00', '22:00', (weekday) => weekday !== now.day()) },
  {
    at: [2.4, 0.5],
    hours: () => week('10:00', '22:00'),
    status: { currentStatus: 'CLOSED', message: 'HOLIDAY_CLOSED' },
  },
  {
    at: [0.2, 2.6],
    hours: () => [everyDay('00:00', '23:59')],
    status: {
      currentStatus: 'CLOSED',
      message: 'TECHNICAL_SHUTDOWN || The tills are being updated',
    },
  },
  {
    at: [-2.9, 1.4],
    hours: () => week('10:00', '20:00'),
    services: ['event', 'pickup'],
  },
  {
    at: [1.9, -3.1],
    hours: () => [everyDay('00:00', '23:59')],
    deliveryPartner: 'uberdirect',
    longRides: 9000,
    amenities: ['contactless', 'parking'],
  },
  {
    at: [6.1, 1.0],
    // Breakfast has hours of its own.
    hours: () => [...week('06:00', '10:30'), ...week('10:30', '23:00')],
    holdsEvents: true,
    collectionPoints: ['in-store', 'drive-thru'],
    amenities: ['driveThru', 'breakfast', 'playground', 'birthday'],
  },
  // Closed in the afternoon.
  {
    at: [0.8, 6.0],
    takesOnly: 'later',
    hours: () =>
      days.slice(0, 7).flatMap((day) => [
        { day, availableHours: { from: '11:00', to: '14:30' } },
        { day, availableHours: { from: '17:00', to: '22:00' } },
      ]),
  },
  {
    at: [-4.7, -0.6],
    hours: () => week('09:00', '23:00'),
    takesOnly: 'now',
    status: { currentStatus: 'OPEN', message: 'HOLIDAY_OPEN' },
    holidayHours: { from: '00:00', to: '23:30' },
    amenities: ['breakfast', 'playground', 'birthday', 'parking', 'terraces', 'restroom'],
  },
  {
    at: [-0.5, -4.9],
    deliversFree: true,
    hours: () => week('08:00', '22:30'),
    closure: { from: '15:00', to: '16:00' },
  },
  // Far from the others and never open. Only India, which looks for a store by itself, has it.
  {
    at: [-70, 0],
    hours: () => week('10:00', '22:00'),
    status: { currentStatus: 'CLOSED', message: 'HOLIDAY_CLOSED' },
  },
];
