import { type Area, areasOf } from '../../places/gazetteer';
import { shopsOf } from '../../stores/stores';
import { entry, type Content } from '../authoring';

/** The official codes of Tokyo's wards. */
const cityCodes: Record<string, string> = {
  千代田区: '13101',
  中央区: '13102',
  新宿区: '13104',
  墨田区: '13107',
  江東区: '13108',
  品川区: '13109',
  荒川区: '13118',
};

/** Who delivers there, the codes of district and city, and the names above the district. */
type District = [storeId: string, chomeCode: string, cityCode: string, state: string, city: string];

type Districts = Record<string, District>;

function districtsOf({ tenantCode, index, streets, town, state }: Area): Districts {
  const { id } = shopsOf(tenantCode)[index];
  const cityCode = cityCodes[town.local];
  const rows = streets.map(({ name }, at): [string, District] => {
    const chomeCode = `${cityCode}${String(index + 1).padStart(3, '0')}${at + 1}`;
    return [name.local, [id, chomeCode, cityCode, state.local, town.local]];
  });
  return Object.fromEntries(rows);
}

/** Where Japan's stores deliver, by postal code, and by prefecture and city. */
export const deliveryDistricts: Content = ({ tenantCode }) => {
  if (tenantCode !== 'jp') return [];
  const postcodes: Record<string, Districts> = {};
  const chomes: Record<string, Record<string, Districts>> = {};
  for (const area of areasOf(tenantCode).slice(0, shopsOf(tenantCode).length)) {
    const districts = districtsOf(area);
    postcodes[area.postcode.replace('-', '')] = districts;
    const cities = (chomes[area.state.local] ??= {});
    cities[area.town.local] = { ...cities[area.town.local], ...districts };
  }
  return [
    entry('deliveryLocalization', { slug: 'postcodes', data: postcodes }),
    entry('deliveryLocalization', { slug: 'chomes', data: chomes }),
  ];
};
