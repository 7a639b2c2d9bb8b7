import type { TenantSettings } from '@/records/tenantSettings';

/** What the ordering service says about a tenant. Its names are lower case, its counts are texts. */
export const newTenantSettings = () =>
  ({
    imageversion: '1.0',
    mobilesecretmenuname: 'secret-menu',
    secretmenutime: '10',
    ispolygonrequired: false,
    orderstatusnotifications: true,
    cateringmaxorderfuturedaycount: '14',
    cateringminorderdaycount: '1',
    maxnoofvoucher: '1',
    mobilecontactlessdeliveryenabled: true,
    storelocatormaxreturncount: '25',
    buffertimepmdelivery: '15',
    buffertimepmpickup: '30',
    accountdashboardpreviousordercount: '5',
    secondarycontact: '',
    eventstartdate: '',
    eventenddate: '',
    eventcode: '',
    iosmajorversion: '1.0.0',
    iosminorversion: '1.0.0',
    androidmajorversion: '1.0.0',
    androidminorversion: '1.0.0',
  }) satisfies TenantSettings;
