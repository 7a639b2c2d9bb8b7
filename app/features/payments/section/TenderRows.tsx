/*
 * Draws the tenders as rows and opens the matching panel under the chosen one. It keeps no state:
 * a press and a panel's report both go up through onChoose, and the new choice comes back as a
 * prop.
 */
import { ChoiceRow, TenderPicture } from '../components/parts';
import { type Choice, panelOf } from '../rules/choice';
import { layoutOf } from '../tenders/content';
import type { useTenders } from '../tenders/useTenders';
import { Waiting } from './frame';
import { panels } from './panels';

interface Props {
  tenders: string[];
  content: ReturnType<typeof useTenders>;
  provider: string;
  choice?: Choice;
  onChoose: (choice: Choice) => void;
  total: number;
  orderId?: string;
  guestPhone?: string;
  disabled?: boolean;
}

/** One row a tender, the chosen one with its panel. */
export function TenderRows({
  tenders,
  content,
  provider,
  choice,
  onChoose,
  disabled,
  ...order
}: Props) {
  if (!content.entries) return <Waiting />;

  return tenders.map((tender) => {
    const display = content.displayFor(tender);
    // A saved card carries the same tender as the card row, so a choice with a cardId must not
    // mark this row as well.
    const isChosen = choice?.tender === tender && !choice.cardId;
    const panel = isChosen && panelOf(choice, provider, content.wordFor(tender));
    const Panel = panel && panels[panel];
    // Pressing the chosen row again does nothing, because a choice of the tender alone would wipe
    // the details its panel has reported.
    return (
      <ChoiceRow
        key={tender}
        name={display.displayName || tender}
        description={display.shortDescription}
        picture={<TenderPicture {...display} />}
        layout={layoutOf(display)}
        isChosen={isChosen}
        disabled={disabled}
        onPress={() => !isChosen && onChoose({ tender })}
        testID="btn-paymentOptions"
      >
        {Panel && (
          <Panel
            {...order}
            display={display}
            details={choice?.details}
            onChange={(details) => onChoose({ tender, details })}
          />
        )}
      </ChoiceRow>
    );
  });
}
