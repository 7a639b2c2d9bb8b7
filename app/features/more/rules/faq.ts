import { replaceCurlyQuoteFromString } from '@/utils/language/texts';

import type { Block } from './content';

export interface Question {
  key: string;
  question: string;
  answer: string;
}

export interface Topic {
  title: string;
  data: Question[];
}

export const faqSections = ({ faqTopics = [] }: Block = {}): Topic[] =>
  faqTopics.map(({ fields: { title = '', topicContent = [] } = {} }, topic) => ({
    title,
    data: topicContent.map(({ fields }, place) => ({
      key: `${topic}-${title}-${place}`,
      question: fields?.question ?? '',
      answer: fields?.answer?.content?.[0]?.content?.[0]?.value ?? '',
    })),
  }));

/** Fields report plain apostrophes, and questions may have curly ones. */
export const searchQuestions = (topics: Topic[], text: string): Question[] =>
  topics
    .flatMap(({ data }) => data)
    .filter(({ question }) =>
      replaceCurlyQuoteFromString(question).toLowerCase().includes(text.toLowerCase()),
    );

/** The topic that is being read. The last one may be too short ever to reach the top. */
export function topicAt(tops: number[], offset: number, isAtEnd: boolean): number {
  if (isAtEnd) return tops.length - 1;
  return Math.max(
    0,
    tops.findLastIndex((top) => top <= offset + 1),
  );
}
