/*
 * Shows the placeholders for content on its way, and the indicator that lies over its parent while
 * a request runs. That indicator gets a `Stage` of fixed height as its parent, which keeps it
 * within the example; the placeholders take their own room.
 */
import { CardLoader, ContentLoader } from '../loading/ContentLoader';
import { Skeleton } from '../loading/Skeleton';
import { VynActivityIndicator } from '../loading/VynActivityIndicator';
import { Example, Section, Stage } from './Section';

export function Loading() {
  return (
    <Section id="loading" title="Loading">
      <Example name="A part of the page on its way">
        <Skeleton height={44} count={2} />
      </Example>
      <Example name="Texts on their way">
        <ContentLoader loaderCount={1} barCount={4} barHeight={150} />
      </Example>
      <Example name="Cards on their way">
        <CardLoader loaderCount={1} />
      </Example>
      <Example name="Over its parent, while a request is under way">
        <Stage height={100}>
          <VynActivityIndicator />
        </Stage>
      </Example>
    </Section>
  );
}
