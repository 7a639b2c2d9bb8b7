import type { TenantCode } from '../shared/tenants';

/** A name in the country's own language and, where that is another, in English. */
export interface Name {
  local: string;
  english: string;
}

export interface NamedStreet extends Name {
  /** The map services do not know its houses' numbers, as in new estates. */
  isUnnumbered?: boolean;
  /** A road through several neighbourhoods, so many times as long as other streets. */
  lengths?: number;
}

/** A neighbourhood with its streets; the town is the stores' own unless it says otherwise. */
export interface NamedArea {
  name: Name;
  town?: Name;
  /** Villages have none. */
  streets: NamedStreet[];
}

/** `ถนนข้าวสาร=Khao San Road` */
function nameOf(text: string): Name {
  const [local, english = local] = text.trim().split('=');
  return { local, english };
}

function streetOf(text: string): NamedStreet {
  const [name, lengths] = text.replace('*', '').split('>');
  return {
    ...nameOf(name),
    isUnnumbered: text.includes('*'),
    lengths: lengths ? Number(lengths) : undefined,
  };
}

/**
 * `neighbourhood, town: street, street`; a star marks a street without numbers, `>7` a road seven times
 * as long as others.
 */
function areaOf(line: string): NamedArea {
  const [place, streets = ''] = line.split(':');
  const [name, town] = place.split(',').map(nameOf);
  return { name, town, streets: streets.split(',').filter(Boolean).map(streetOf) };
}

const areas = (text: string) => text.trim().split('\n').map(areaOf);

/** Addresses in Japan name a district's numbered part instead of a street. */
const district = (line: string): NamedArea => {
  const { name, town, streets } = areaOf(line);
  const parts = Array.from({ length: Number(streets[0].local) }, (_, index) => ({
    local: `${name.local}${index + 1}丁目`,
    english: `${index + 1}-chome ${name.english}`,
  }));
  return { name, town, streets: parts };
};

/** One neighbourhood around each store, in the stores' order. */
export const namedAreas: Record<TenantCode, NamedArea[]> = {
  au: areas(`
Civic: City Walk, Northbourne Avenue>7, Bunda Street, London Circuit*
Braddon: Lonsdale Street, Torrens Street, Elouera Street, Mort Street
Dickson: Woolley Street, Antill Street, Cape Street, Challis Street
Kingston: Giles Street, Jardine Street, Eyre Street, Kennedy Street, London Circuit
Lyneham: Wattle Place, Brigalow Street, Goodwin Street, Mouat Street
Turner: Barry Drive, Macleay Street, Condamine Street, David Street
Parkes: Barrine Drive, King Edward Terrace, Parkes Place, Langton Crescent
Bruce: Haydon Drive, Braybrooke Street, Thynne Street, Purdie Street
Gungahlin: Hibberson Street, Gozzard Street, Ernest Cavanagh Street, Anthony Rolfe Avenue
Fyshwick: Gladstone Street, Wollongong Street, Newcastle Street, Barrier Street
Phillip: Corinna Street, Launceston Street, Botany Street, Altree Court
Belconnen: Benjamin Way, Emu Bank, Chandler Street, Cohen Street`),

  ca: areas(`
Yonge-Eglinton: Yonge Street, Eglinton Avenue West>20, Duplex Avenue, Orchard View Boulevard*
Davisville: Mount Pleasant Road, Davisville Avenue, Merton Street, Balliol Street
Lawrence Park: Weybourne Crescent, Lawrence Avenue East, Wanless Avenue, Dawlish Avenue
Forest Hill: Spadina Road, Lonsdale Road, Forest Hill Road, Kilbarry Road
York Mills: Mill Street, York Mills Road, Old Yonge Street, Campbell Crescent
Leaside: Eglinton Avenue East, Laird Drive, Millwood Road, Sutherland Drive
Rosedale: Bayview Avenue, Glen Road, Summerhill Avenue, Roxborough Drive
Lawrence Manor: Lawrence Avenue West, Bathurst Street, Ranee Avenue, Faywood Boulevard
Willowdale: Sheppard Avenue East, Doris Avenue, Empress Avenue, Kenneth Avenue
Don Mills: Karl Fraser Road, Don Mills Road, The Donway West, Clock Tower Road
Yorkville: Bloor Street West, Avenue Road, Cumberland Street, Hazelton Avenue
Keelesdale: Keele Street, Rogers Road, Trethewey Drive, Photography Drive`),

  in: areas(`
Banjara Hills: Road No. 12, Road No. 1, Road No. 10, Road No. 3*
Jubilee Hills: Road No. 36, Road No. 45, Film Nagar Road, Road No. 2
Madhapur: Hitech City Road, Ayyappa Society Road, Durgam Cheruvu Road, Image Gardens Road
Ameerpet: Satyam Theatre Road, Yellareddyguda Road, SR Nagar Main Road, Dharam Karam Road
Begumpet: Greenlands Road, Sardar Patel Road, Kundanbagh Road, Airport Road
Panjagutta: Nagarjuna Circle, Raj Bhavan Road, Dwarakapuri Road, Somajiguda Road
Khairatabad: Lake View, Necklace Road, Tank Bund Road, Secretariat Road
Gachibowli: Financial District, Old Mumbai Highway, Telecom Nagar Road, ISB Road
Kondapur: Kothaguda Junction, Botanical Garden Road, Raghavendra Colony Road, Hafeezpet Road
Secunderabad: Sarojini Devi Road, MG Road, Park Lane, Station Road
Mehdipatnam: Ring Road, Rethibowli Road, Asif Nagar Road, Gudimalkapur Road
Manikonda: Alkapur Main Road, Lanco Hills Road, Puppalguda Road, Pipeline Road
Shadnagar: Highway Road, Pargi Road, Station Road, Market Lane`),

  jp: [
    '丸の内=Marunouchi, 千代田区=Chiyoda-ku: 3',
    '銀座=Ginza, 中央区=Chuo-ku: 8',
    '内神田=Uchikanda, 千代田区=Chiyoda-ku: 3',
    '霞が関=Kasumigaseki, 千代田区=Chiyoda-ku: 3',
    '外神田=Sotokanda, 千代田区=Chiyoda-ku: 6',
    '両国=Ryogoku, 墨田区=Sumida-ku: 4',
    '築地=Tsukiji, 中央区=Chuo-ku: 7',
    '飯田橋=Iidabashi, 千代田区=Chiyoda-ku: 4',
    '西日暮里=Nishinippori, 荒川区=Arakawa-ku: 6',
    '亀戸=Kameido, 江東区=Koto-ku: 9',
    '東品川=Higashishinagawa, 品川区=Shinagawa-ku: 5',
    '新宿=Shinjuku, 新宿区=Shinjuku-ku: 7',
  ].map(district),

  th: areas(`
ตลาดยอด=Talat Yot, เขตพระนคร=Phra Nakhon: ถนนข้าวสาร=Khao San Road, ถนนตะนาว=Tanao Road, ซอยรามบุตรี=Soi Rambuttri, ถนนจักรพงษ์*=Chakrabongse Road
จักรวรรดิ=Chakkrawat, เขตสัมพันธวงศ์=Samphanthawong: ถนนเยาวราช=Yaowarat Road, ถนนเจริญกรุง=Charoen Krung Road, ถนนจักรวรรดิ=Chakkrawat Road, ซอยเท็กซัส=Soi Texas
วัดสามพระยา=Wat Sam Phraya, เขตพระนคร=Phra Nakhon: ถนนสามเสน=Samsen Road, ถนนพระอาทิตย์=Phra Athit Road, ถนนวิสุทธิกษัตริย์=Wisut Kasat Road, ซอยสามเสน 5=Soi Samsen 5
ศิริราช=Siriraj, เขตบางกอกน้อย=Bangkok Noi: ซอยวังหลัง=Soi Wang Lang, ถนนอรุณอมรินทร์=Arun Amarin Road, ถนนอิสรภาพ=Itsaraphap Road, ถนนพรานนก=Phran Nok Road
ดุสิต=Dusit, เขตดุสิต=Dusit District: ถนนกรุงเกษม=Krung Kasem Road, ถนนศรีอยุธยา=Si Ayutthaya Road, ถนนราชวิถี=Ratchawithi Road, ถนนพิษณุโลก=Phitsanulok Road
วัดโสมนัส=Wat Sommanat, เขตป้อมปราบศัตรูพ่าย=Pom Prap Sattru Phai: ถนนหลานหลวง=Lan Luang Road, ถนนนครสวรรค์=Nakhon Sawan Road, ถนนดำรงรักษ์=Damrong Rak Road, ถนนจักรพรรดิพงษ์=Chakkraphatdi Phong Road
คลองต้นไทร=Khlong Ton Sai, เขตคลองสาน=Khlong San: ถนนเจริญนคร=Charoen Nakhon Road, ถนนลาดหญ้า=Lat Ya Road, ซอยเจริญนคร 14=Soi Charoen Nakhon 14, ถนนสมเด็จเจ้าพระยา=Somdet Chao Phraya Road
บางบำหรุ=Bang Bamru, เขตบางพลัด=Bang Phlat: ถนนบรมราชชนนี=Borommaratchachonnani Road, ถนนจรัญสนิทวงศ์=Charan Sanit Wong Road, ถนนสิรินธร=Sirindhorn Road, ซอยจรัญสนิทวงศ์ 40=Soi Charan Sanit Wong 40
บางซื่อ=Bang Sue, เขตบางซื่อ=Bang Sue District: ถนนเทอดดำริ=Thoet Damri Road, ถนนประชาชื่น=Pracha Chuen Road, ถนนเตชะวณิช=Techa Wanit Road, ถนนกรุงเทพ-นนทบุรี=Krung Thep-Nonthaburi Road
บางกะปิ=Bang Kapi, เขตห้วยขวาง=Huai Khwang: ถนนพระราม 9=Rama IX Road, ถนนรัชดาภิเษก=Ratchadaphisek Road, ถนนเทียมร่วมมิตร=Thiam Ruam Mit Road, ซอยศูนย์วิจัย=Soi Soonvijai
บางลำภูล่าง=Bang Lamphu Lang, เขตคลองสาน=Khlong San: ถนนกรุงธนบุรี=Krung Thon Buri Road, ถนนเจริญรัถ=Charoen Rat Road, ถนนอินทรพิทักษ์=Inthara Phithak Road, ซอยกรุงธนบุรี 4=Soi Krung Thon Buri 4
บางแค=Bang Khae, เขตบางแค=Bang Khae District: ถนนเพชรเกษม=Phet Kasem Road, ถนนบางแค=Bang Khae Road, ถนนกาญจนาภิเษก=Kanchanaphisek Road, ซอยเพชรเกษม 69=Soi Phet Kasem 69`),

  za: areas(`
Marshalltown: Commissioner Street, Rissik Street, Main Street, Loveday Street*, Main Reef Road>7
Jeppestown: Fox Street, Kruger Street, Albrecht Street, Berea Road
Braamfontein: Juta Street, Melle Street, De Korte Street, Jorissen Street
Fordsburg: Mint Road, Lilian Road, Central Road, Park Road
Parktown: Eton Road, Jubilee Road, Rockridge Road, Girton Road
Doornfontein: Beit Street, Siemert Road, Sivewright Avenue, Davies Street
Turffontein: Turffontein Road, Hay Street, Sheffield Street, Eastwood Street
Melville: Fourth Avenue, Seventh Street, Main Road, Third Avenue
Rosebank: Bath Avenue, Oxford Road, Tyrwhitt Avenue, Keyes Avenue
Bedfordview: Van Buuren Road, Kloof Road, Nicol Road, Smith Street
Southdale: Alamein Road, Landsborough Street, Rifle Range Road, Kilburn Street
Westbury: Du Plessis Street, Fuel Road, Perth Road, Roberts Avenue`),
};

/**
 * More without a store: one from which food can only be fetched, one far from everything, a village
 * without streets near the first store, and one with the postal code and the street names of another.
 */
export const outskirts: Record<TenantCode, NamedArea[]> = {
  au: areas(`
Wanniassa: Sternberg Crescent, Langdon Avenue
Collector: Bourke Street, Murray Street
Wirra Flats`),
  ca: areas(`
Toronto Islands: Cibola Avenue, Lakeshore Avenue
Beaverton: Simcoe Street, Mara Road
Alder Bluffs`),
  in: areas(`
Shamshabad: Bazaar Road, Temple Road
Toopran: Market Road, Bypass Road
Neem Basti`),
  jp: ['羽田=Haneda, 大田区=Ota-ku: 2', '氷川=Hikawa, 奥多摩町=Okutama-machi: 2'].map(district),
  th: areas(`
ทุ่งครุ=Thung Khru, เขตทุ่งครุ=Thung Khru District: ถนนประชาอุทิศ=Pracha Uthit Road, ถนนพุทธบูชา=Phutthabucha Road
หนองจอก=Nong Chok, เขตหนองจอก=Nong Chok District: ถนนเชื่อมสัมพันธ์=Chueam Samphan Road, ถนนสังฆสันติสุข=Sangkha Santi Suk Road
บ้านสวนมะลิ=Ban Suan Mali, เขตพระนคร=Phra Nakhon`),
  za: areas(`
Kibler Park: Gordon Road, Hamilton Road
Hammanskraal: Kudube Road, Jubilee Road
Kiepersol Plots
Linden: Fourth Avenue, Third Avenue`),
};

/** In the order of the outskirts. */
export const outskirtPostcodes: Record<TenantCode, string[]> = {
  au: ['2903', '2581', '2601'],
  ca: ['M5J 2E9', 'L0K 1A0', 'M4P 2A1'],
  in: ['501218', '502334', '500034'],
  jp: ['144-0043', '198-0212'],
  th: ['10140', '10530', '10200'],
  za: ['2091', '0400', '2001', '2109'],
};
