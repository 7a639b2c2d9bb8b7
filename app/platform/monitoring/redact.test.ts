import { redact, REDACTED, redactText } from '@/platform/monitoring/redact';

const JWT = 'eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiIxIn0.c2lnbmF0dXJl';

test.each([
  ['https://id.example/token?code=8f14e45fceea167a5a36dedd4bea2543&state=x', ['8f14e45f']],
  ['https://a.test/users/ann%40example.com/orders', ['ann', 'example.com']],
  ['https://a.example/otp?phone=%2B61412345678&CTO=abc123', ['412345', 'abc123']],
  [`Unexpected token in ${JWT}`, [JWT.slice(0, 10), 'c2ln']],
  ['Authorization: Bearer abc.def', ['abc.def']],
  ['Card 4111 1111 1111 1111 was refused, call +61 412 345 678', ['4111', '412']],
  ['{"couponCodes":["LUNCH5"],"promoCode":"FREE1"}', ['LUNCH5', 'FREE1']],
  ['No member has 416-555-0132, (416) 555 0133 or 0412 345 678.', ['0132', '0133', '678']],
  ['https://os.example/v1/customers/loyaltypoints/c3rt/ios/getMemberId', ['c3rt']],
  ['vyn://api/ui/mileage-loyalty/true?w=c3rt', ['c3rt']],
  ['{"webAuthCertificate":"c3rt"}', ['c3rt']],
  ['https://maps.example/autocomplete/json?&key=m4p&input=48%20Northbourne', ['m4p', 'North']],
  ['https://maps.example/geocode/json?&latlng=-35.2777%2C149.1292', ['35.27', '149.12']],
  ['{"addressLines":["48 Yonge"],"location":{"latitude":43.64}}', ['Yonge', '43.64']],
  ['card=4111111111111111', ['4111']],
  ['{"card_expire":"07/31","cardNum":"41","cardPin":"99"}', ['07/31', '41', '99']],
  ['Refused: card_expire: 07/31, cvv 123, expiry date was 08/32', ['07/31', '123', '08/32']],
  ['{"customer":{"emailAddress":"a@b.co","cvv":"123"},"errorCode":"BS1"}', ['a@b.co', '123']],
  ['<script>{"id":7,"cvv": 123}</script> {"password":"hungry \\"now', ['123', 'hungry', 'now']],
])('takes the secrets out of %s', (text, secrets) => {
  const clean = redactText(text);
  expect(clean).toContain(REDACTED);
  for (const secret of secrets) expect(clean).not.toContain(secret);
});

test('leaves what helps to find the fault', () => {
  const useful = {
    url: 'https://os.example/v1/baskets/0f8fad5b-d9cd-469f-a165-70867728950e/line-items?service=PICKUP',
    errors: [{ code: 'BSDE0012', message: 'Basket is not valid' }],
    status_code: 404,
    postalCode: '2000',
    at: '2025-02-03T10:20:30.123Z',
    missing: null,
  };
  expect(redact(useful)).toEqual(useful);
});

test('takes fields out by their names, at any depth, and survives a circle', () => {
  const body: Record<string, unknown> = {
    customer: { Phone_Number: 412345678, refresh_token: 'r', name: 'Ann' },
    payment: [{ cardNumber: '4111', couponCode: 'HALF' }],
    code: '482913',
  };
  body.self = body;
  expect(redact(body)).toEqual({
    customer: { Phone_Number: REDACTED, refresh_token: REDACTED, name: 'Ann' },
    payment: [{ cardNumber: REDACTED, couponCode: REDACTED }],
    code: REDACTED,
    self: '[circular]',
  });
});
