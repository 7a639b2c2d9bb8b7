import { entry, texts } from '../../authoring';

/** How members save an address while they check out. The app finds the fields by their names. */
export const saveAddress = () =>
  entry('form', {
    title: 'RegisteredCheckoutSaveAddress',
    formField: [
      entry('formField', {
        name: 'Save Address Check',
        type: 'checkbox',
        label: texts(
          'Save this address for next time',
          'Enregistrer cette adresse',
          'この住所を保存する',
          'บันทึกที่อยู่นี้ไว้ใช้ครั้งหน้า',
        ),
      }),
      entry('formField', {
        name: 'Address Tabs',
        type: 'tabs',
        // "Other" asks for a name of the customer's own.
        values: ['Home', 'Work', 'Other'],
      }),
      entry('formField', {
        name: 'AddressNickname',
        type: 'input',
        dataType: 'text',
        required: false,
        label: texts('Name of the address', 'Nom de l’adresse', '住所の名前', 'ชื่อเรียกที่อยู่'),
      }),
    ],
  });
