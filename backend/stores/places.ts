/*
 * Lists the chain's stores as plain data, one town for each country code. What the stores of a
 * country share stands once in `Town`, and each `Place` adds its name, street and postal code
 * through `place` or `translated`. The record type makes the compiler ask for an entry when a
 * country code is added. A place has no id here and is matched to its plan by position, so moving
 * or inserting one in the middle shifts the plans of those after it.
 */
import type { TenantCode } from '../shared/tenants';

/** One store's name, street and postal code, in the country's own language and in English. */
interface Place {
  /**
   * In the country's own script, with the brand included, as in "Vyn Braddon" or "ヴィン 銀座店". The
   * names differ within each country. One of the details routes looks a store up by name and
   * postal code, so a new name also changes that address.
   */
  name: string;
  /**
   * Free text whose form differs by country: the number comes first in "12 City Walk" but last in
   * "銀座4-6-16" and "Road No. 12". Code should not expect to find a house number at a fixed place.
   */
  street: string;
  /**
   * Text and not a number, since "M4P 1E4" has letters and a space and "100-0005" a hyphen. It
   * does not identify a store by itself: Dickson and Lyneham share "2602", and Ameerpet and
   * Begumpet share "500016". Together with the name it does.
   */
  postcode: string;
  /**
   * Given as a pair or not at all, and set by `translated` only. Where it is missing, as in
   * Australia or India, `name` and `street` are in Latin script already, so a reader has to fall
   * back to them. The postal code has no second form, because it is the same in both languages.
   */
  english?: { name: string; street: string };
}

/**
 * Each country has just one town, so all its stores share the city and state given here. A store
 * in a second city would need these fields moved to `Place`.
 */
interface Town {
  city: string;
  /**
   * Not a uniform code: Australia and Canada have the short forms "ACT" and "ON", while India and
   * South Africa have full names.
   */
  state: string;
  /**
   * The name to show, in the country's own language; the code is the key in `towns`.
   */
  country: string;
  /**
   * Present for Japan and Thailand, the same two countries whose places have an `english` part.
   * The two belong together: with only one of them an address would mix two languages.
   */
  english?: { city: string; state: string; country: string };
  /** The stores' numbers end in two digits of their own. */
  phone: string;
  /**
   * The order carries meaning, as it pairs each store with its plan. New stores therefore go at
   * the end, as the thirteenth one in India does. With two digits for each store's phone number, a
   * list could not grow past a hundred without repeating numbers.
   */
  places: Place[];
}

/**
 * For countries that need no second language, so `english` stays unset. All three arguments are
 * strings, so the compiler does not notice a street and a postal code that have changed places.
 */
const place = (name: string, street: string, postcode: string): Place => ({
  name,
  street,
  postcode,
});

/**
 * Takes the three texts of the country's own language first and then the English name and street,
 * so the postal code stands in the middle and not at the end. The Ginza store, for example, is
 * '銀座4-6-16', then '104-0061', then 'Vyn Ginza' and '4-6-16 Ginza'. With five strings in a row,
 * the order is the only thing that tells them apart.
 */
const translated = (
  name: string,
  street: string,
  postcode: string,
  englishName: string,
  englishStreet: string,
): Place => ({ name, street, postcode, english: { name: englishName, street: englishStreet } });

/** Twelve stores a country and one more in India, in the order of the plans in `plans.ts`. */
export const towns: Record<TenantCode, Town> = {
  au: {
    city: 'Canberra',
    state: 'ACT',
    country: 'Australia',
    phone: '02 5550 10',
    places: [
      place('Vyn City Walk', '12 City Walk', '2601'),
      place('Vyn Braddon', '38 Lonsdale Street', '2612'),
      place('Vyn Dickson', '5 Woolley Street', '2602'),
      place('Vyn Kingston', '21 Giles Street', '2604'),
      place('Vyn Lyneham', '3 Wattle Place', '2602'),
      place('Vyn Turner', '64 Barry Drive', '2612'),
      place('Vyn Lake Pavilion', '1 Barrine Drive', '2600'),
      place('Vyn Bruce', '90 Haydon Drive', '2617'),
      place('Vyn Gungahlin', '33 Hibberson Street', '2912'),
      place('Vyn Fyshwick', '140 Gladstone Street', '2609'),
      place('Vyn Woden Town Square Family Restaurant', '7 Corinna Street', '2606'),
      place('Vyn Belconnen', '18 Benjamin Way', '2617'),
    ],
  },
  ca: {
    city: 'Toronto',
    state: 'ON',
    country: 'Canada',
    phone: '416 555 01',
    places: [
      place('Vyn Yonge & Eglinton', '2300 Yonge Street', 'M4P 1E4'),
      place('Vyn Davisville', '1910 Yonge Street', 'M4S 1Z5'),
      place('Vyn Lawrence Park', '3060 Yonge Street', 'M4N 2K6'),
      place('Vyn Forest Hill', '440 Spadina Road', 'M5P 2W4'),
      place('Vyn York Mills', '4325 Yonge Street', 'M2P 1N6'),
      place('Vyn Leaside', '815 Eglinton Avenue East', 'M4G 4G9'),
      place('Vyn Brick Works', '550 Bayview Avenue', 'M4W 3X8'),
      place('Vyn Lawrence West', '700 Lawrence Avenue West', 'M6A 3B4'),
      place('Vyn North York', '5040 Yonge Street', 'M2N 6R8'),
      place('Vyn Don Mills', '49 Karl Fraser Road', 'M3C 0E5'),
      place('Vyn Bloor-Yorkville Family Restaurant', '150 Bloor Street West', 'M5S 2X9'),
      place('Vyn Keele', '2100 Keele Street', 'M6M 3Z2'),
    ],
  },
  in: {
    city: 'Hyderabad',
    state: 'Telangana',
    country: 'India',
    phone: '040 5550 10',
    places: [
      place('Vyn Banjara Hills', 'Road No. 12', '500034'),
      place('Vyn Jubilee Hills', 'Road No. 36', '500033'),
      place('Vyn Madhapur', '4 Hitech City Road', '500081'),
      place('Vyn Ameerpet', '11 Satyam Theatre Road', '500016'),
      place('Vyn Begumpet', '6-3 Greenlands Road', '500016'),
      place('Vyn Panjagutta', '8 Nagarjuna Circle', '500082'),
      place('Vyn Necklace Road', '2 Lake View', '500004'),
      place('Vyn Gachibowli', '77 Financial District', '500032'),
      place('Vyn Kondapur', '19 Kothaguda Junction', '500084'),
      place('Vyn Secunderabad', '3 Sarojini Devi Road', '500003'),
      place('Vyn Mehdipatnam Rythu Bazaar Family Restaurant', '54 Ring Road', '500028'),
      place('Vyn Manikonda', '23 Alkapur Main Road', '500089'),
      place('Vyn Shadnagar', '5 Highway Road', '509216'),
    ],
  },
  jp: {
    city: '千代田区',
    state: '東京都',
    country: '日本',
    english: { city: 'Chiyoda-ku', state: 'Tokyo', country: 'Japan' },
    phone: '03-5550-10',
    places: [
      translated(
        'ヴィン 丸の内店',
        '丸の内1-5-1',
        '100-0005',
        'Vyn Marunouchi',
        '1-5-1 Marunouchi',
      ),
      translated('ヴィン 銀座店', '銀座4-6-16', '104-0061', 'Vyn Ginza', '4-6-16 Ginza'),
      translated('ヴィン 神田店', '内神田2-3-5', '101-0047', 'Vyn Kanda', '2-3-5 Uchikanda'),
      translated(
        'ヴィン 霞が関店',
        '霞が関3-2-6',
        '100-0013',
        'Vyn Kasumigaseki',
        '3-2-6 Kasumigaseki',
      ),
      translated(
        'ヴィン 秋葉原店',
        '外神田1-15-9',
        '101-0021',
        'Vyn Akihabara',
        '1-15-9 Sotokanda',
      ),
      translated('ヴィン 両国店', '両国2-18-7', '130-0026', 'Vyn Ryogoku', '2-18-7 Ryogoku'),
      translated('ヴィン 築地店', '築地5-2-1', '104-0045', 'Vyn Tsukiji', '5-2-1 Tsukiji'),
      translated(
        'ヴィン 飯田橋店',
        '飯田橋4-10-1',
        '102-0072',
        'Vyn Iidabashi',
        '4-10-1 Iidabashi',
      ),
      translated(
        'ヴィン 日暮里店',
        '西日暮里2-19-1',
        '116-0013',
        'Vyn Nippori',
        '2-19-1 Nishinippori',
      ),
      translated('ヴィン 亀戸店', '亀戸5-1-1', '136-0071', 'Vyn Kameido', '5-1-1 Kameido'),
      translated(
        'ヴィン 天王洲アイル・シーフォートスクエア店',
        '東品川2-3-12',
        '140-0002',
        'Vyn Tennozu Isle Seafort Square',
        '2-3-12 Higashishinagawa',
      ),
      translated(
        'ヴィン 新宿御苑店',
        '新宿1-8-5',
        '160-0022',
        'Vyn Shinjuku Gyoen',
        '1-8-5 Shinjuku',
      ),
    ],
  },
  th: {
    city: 'พระนคร',
    state: 'กรุงเทพมหานคร',
    country: 'ประเทศไทย',
    english: { city: 'Phra Nakhon', state: 'Bangkok', country: 'Thailand' },
    phone: '02 555 01',
    places: [
      translated('วิน ถนนข้าวสาร', '45 ถนนข้าวสาร', '10200', 'Vyn Khao San', '45 Khao San Road'),
      translated('วิน เยาวราช', '270 ถนนเยาวราช', '10100', 'Vyn Yaowarat', '270 Yaowarat Road'),
      translated('วิน บางลำพู', '12 ถนนสามเสน', '10201', 'Vyn Bang Lamphu', '12 Samsen Road'),
      translated('วิน วังหลัง', '8 ซอยวังหลัง', '10700', 'Vyn Wang Lang', '8 Soi Wang Lang'),
      translated('วิน เทเวศร์', '31 ถนนกรุงเกษม', '10300', 'Vyn Thewet', '31 Krung Kasem Road'),
      translated('วิน หลานหลวง', '77 ถนนหลานหลวง', '10301', 'Vyn Lan Luang', '77 Lan Luang Road'),
      translated(
        'วิน ไอคอน ริมน้ำ',
        '299 ถนนเจริญนคร',
        '10600',
        'Vyn Riverside',
        '299 Charoen Nakhon Road',
      ),
      translated(
        'วิน ปิ่นเกล้า',
        '7 ถนนบรมราชชนนี',
        '10702',
        'Vyn Pinklao',
        '7 Borommaratchachonnani Road',
      ),
      translated('วิน บางซื่อ', '1 ถนนเทอดดำริ', '10800', 'Vyn Bang Sue', '1 Thoet Damri Road'),
      translated('วิน พระราม 9', '9 ถนนพระราม 9', '10310', 'Vyn Rama 9', '9 Rama IX Road'),
      translated(
        'วิน เซ็นทรัลสาทร สแควร์ ฝั่งธนบุรี',
        '100 ถนนกรุงธนบุรี',
        '10601',
        'Vyn Sathon Square Thonburi Riverside',
        '100 Krung Thon Buri Road',
      ),
      translated('วิน บางแค', '275 ถนนเพชรเกษม', '10160', 'Vyn Bang Khae', '275 Phet Kasem Road'),
    ],
  },
  za: {
    city: 'Johannesburg',
    state: 'Gauteng',
    country: 'South Africa',
    phone: '011 555 01',
    places: [
      place('Vyn Commissioner Street', '80 Commissioner Street', '2001'),
      place('Vyn Maboneng', '264 Fox Street', '2094'),
      place('Vyn Braamfontein', '70 Juta Street', '2017'),
      place('Vyn Fordsburg', '15 Mint Road', '2092'),
      place('Vyn Parktown', '6 Eton Road', '2193'),
      place('Vyn Doornfontein', '31 Beit Street', '2028'),
      place('Vyn Wemmer Pan', '1 Turffontein Road', '2190'),
      place('Vyn Melville', '7 Fourth Avenue', '2109'),
      place('Vyn Rosebank', '50 Bath Avenue', '2196'),
      place('Vyn Bedfordview', '24 Van Buuren Road', '2007'),
      place('Vyn Southdale Shopping Centre Family Restaurant', '2 Alamein Road', '2135'),
      place('Vyn Westbury', '19 Du Plessis Street', '2093'),
    ],
  },
};
