interface SurveyRecord {
  /** Epoch seconds; notifications carry it as a text. */
  orderingDateTime?: number | string;
  service?: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
  store?: string | number;
  order?: string | number;
}

/** A record of the order, or a JSON text of which only the store counts. */
export type SurveyPayload = string | { details?: SurveyRecord };

const VISIT_TYPES: Record<string, number | undefined> = { 'dine-in': 1, pickup: 2, delivery: 4 };

function recordOf(payload?: SurveyPayload): SurveyRecord {
  if (typeof payload !== 'string') return payload?.details ?? {};
  try {
    return { store: JSON.parse(payload).store };
  } catch {
    return {};
  }
}

const twoDigits = (value: number) => String(value).padStart(2, '0').slice(-2);

/** As the survey service reads it: on the phone's clock, hour and minute without padding. */
function visitTime(seconds: SurveyRecord['orderingDateTime']): string {
  if (!Number(seconds)) return '';
  const time = new Date(Number(seconds) * 1000);
  const day = [time.getDate(), time.getMonth() + 1, time.getFullYear()].map(twoDigits).join('');
  return `${day}${time.getHours()}${time.getMinutes()}`;
}

export function surveyLink(
  base: string,
  payload: SurveyPayload | undefined,
  stars: number,
  language: string,
): string {
  const visit = recordOf(payload);
  const query = {
    CN: `${visit.store ?? ''}${visitTime(visit.orderingDateTime)}${String(visit.order ?? '').slice(-2)}`,
    V: VISIT_TYPES[visit.service ?? ''] ?? 0,
    O: 7,
    Email: visit.email,
    EQ: stars,
    Source: 'App',
    FN: visit.firstName,
    LN: visit.lastName,
    Phone: visit.phoneNumber,
    'SMG-EMAIL': 'true',
    LanguageID: language,
  };
  const pairs = Object.entries(query).map(
    ([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`,
  );
  return `${base.replace(/\/$/, '')}/IND?${pairs.join('&')}`;
}
