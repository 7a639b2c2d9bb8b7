/*
 * Offers the sizes of a product and tells the customer which choices the present size cannot keep.
 * getUpsizeData builds the rows from the product and from texts that come from the CMS or the
 * translations. A press changes the size on the shared product object and then logs the choice.
 * Without rows, nothing is rendered.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import { useTenant, useTenantValue } from '@/store/tenant';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { PdpToastWithoutModal } from '../parts/errorToasts';
import { MARGIN } from '../parts/looks';
import { getUpsizeData } from '../rules/sizes';
import { analyticsUpsizeItem } from './events';
import { PDPCustomHeaderAu } from './PDPCustomHeaderAu';
import type { Product } from './useProduct';

/**
 * The query for the size texts. The include parameter sets how many levels of linked entries the
 * CMS resolves in its reply.
 */
const SIZE_TEXTS = {
  content_type: 'pdpSizeDescription',
  'fields.title': 'pdpSizeDescription',
  include: '5',
};

/** The choice of size, for a product that has several. */
export function Sizes(page: Product) {
  const { product, item, itemId, productName, chooseSize, awaitsLine, soldOut, lost } = page;
  const dispatch = useDispatch();
  const tenant = useTenant();
  const isThirdMealOption = useTenantValue('componentOptions.pdp.isThirdMealOption', false);
  // Undefined until the reply has arrived, or if it holds no entry.
  const cmsTexts = useSelector(selectContentfulResponse).pdpSizeDescription?.items?.[0]?.fields;
  // Tenants without the third meal option use the translated texts, so nothing is fetched for
  // them.
  useEffect(() => {
    if (!isThirdMealOption) return;
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query: SIZE_TEXTS }));
  }, [dispatch, isThirdMealOption]);

  // The value of fromCms has two kinds of "nothing": undefined means that the tenant does not use
  // CMS texts, and an empty object means that they are used but have not come yet.
  const upsizeData = getUpsizeData(product, Boolean(item?.customizable), tenant, {
    fromCms: isThirdMealOption ? (cmsTexts ?? {}) : undefined,
    plain: [
      { title: translate('pdpRgularSizeTitle'), desc: translate('pdpRegularSizeDesc') },
      { title: translate('pdpUpsizeTitle'), desc: translate('pdpUpsizeDesc') },
    ],
  });
  // Has to stay below the hooks, because React needs the same hooks to run on each render.
  if (upsizeData.length === 0) return null;
  // Options that were chosen are listed by name, and options that were left out are worded as
  // "without". With Bacon chosen and Onion left out, the notice names Bacon and then the "without"
  // text for Onion.
  const missing = [
    ...lost.chosen,
    ...lost.leftOut.map((name) => translate('withoutOption', { name })),
  ];
  return (
    <>
      <PDPCustomHeaderAu
        upsizeData={upsizeData}
        selectedItemId={itemId}
        soldOut={soldOut}
        isOff={awaitsLine}
        onChoose={({ id, title }) => {
          chooseSize(id);
          analyticsUpsizeItem(productName, title);
        }}
      />
      {missing.length > 0 && (
        <PdpToastWithoutModal
          toastMessage={`${translate('notInThisSize')} ${missing.join(', ')}`}
          toastStyle={styles.lost}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  lost: { marginTop: 12, marginBottom: 0, marginHorizontal: MARGIN },
});
