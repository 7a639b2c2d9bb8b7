/*
 * Lays the example sections under each other and ends with a page that is fetched by its title.
 * The coupon, tout and card sections bring their own samples, whereas the last one depends on what
 * the page hook returns.
 */
import { View } from 'react-native';

import { Example, Section } from '@/components/gallery/Section';

import { FlexibleSingleComponent } from '../flexible/FlexibleSingleComponent';
import { useGetFlexibleContentPage } from '../flexible/useGetFlexibleContentPage';
import { Cards } from './Cards';
import { CouponCards, CouponLists } from './CouponExamples';
import { Touts } from './Touts';
import { WholeWidth } from './WholeWidth';

/** Everything that marketing can put on a page, in all its states, and a whole page of the CMS. */
export const ContentGallery = () => (
  <View testID="content-gallery">
    <CouponCards />
    <CouponLists />
    <Touts />
    <Cards />
    <WholePage title="promo-landing-page" />
  </View>
);

export default ContentGallery;

function WholePage({ title }: { title: string }) {
  // Until the page arrives, `page` is undefined and the map below yields nothing, so the example
  // has a name but no modules.
  const { flexibleComponentData: page } = useGetFlexibleContentPage(title);
  return (
    <Section id="page" title="A page of the CMS">
      <Example name={title}>
        <WholeWidth>
          {page?.modules.map((module, index) => (
            <FlexibleSingleComponent key={index} module={module} index={index} />
          ))}
        </WholeWidth>
      </Example>
    </Section>
  );
}
