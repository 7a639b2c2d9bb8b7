/** The back end's settings for a tenant; every key is lower case, counts are texts of digits. */
export interface TenantSettings {
  imageversion?: string;
  mobilesecretmenuname?: string;
  secretmenutime?: string;
  ispolygonrequired?: boolean;
  orderstatusnotifications?: boolean;
  cateringmaxorderfuturedaycount?: string;
  cateringminorderdaycount?: string;
  maxnoofvoucher?: number | string;
  mobilecontactlessdeliveryenabled?: boolean;
  storelocatormaxreturncount?: string;
  buffertimepmdelivery?: string;
  buffertimepmpickup?: string;
  accountdashboardpreviousordercount?: string;
  secondarycontact?: string;
  eventstartdate?: string | number;
  eventenddate?: string | number;
  eventcode?: string;
  iosmajorversion?: string;
  iosminorversion?: string;
  androidmajorversion?: string;
  androidminorversion?: string;
}
