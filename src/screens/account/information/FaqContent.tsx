/*
 * Lists the questions of one FAQ category, each opening and closing on its own, above a footer
 * that offers a call. Entries that are not enabled are skipped while mapping, not filtered out
 * beforehand, so the others keep their position in the key and test IDs: with the second of three
 * disabled, the positions 0 and 2 remain. The contact button appears only if there is a number,
 * whose spaces are removed for the link, so "555 0100" becomes tel:+15550100.
 */
import { useState } from 'react';
import { Image, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import type { FaqSection } from '../../../app/reducers/faq';
import { images } from '../../../assets/images';
import { openLink } from '../../../utils/openLink';
import { Button } from '../../../widgets/Button';
import { FaqStyles as styles } from './FaqStyles';

/** The page of one category. */
export const FaqContent = ({ dataFaq, contactNumber }: { dataFaq: FaqSection; contactNumber?: string }) => (
  <View testID="faqcontent_container" style={styles.page}>
    <View testID="faqcontent_title_container" style={styles.header}>
      <Text testID="faqcontent_title" accessibilityRole="header" style={styles.title}>
        {dataFaq.title}
      </Text>
      <View style={styles.titleRule} />
    </View>
    <ScrollView>
      {dataFaq.faq.map(
        // biome-ignore lint/suspicious/noArrayIndexKey: the questions keep their places.
        (one, position) => one.enable && <Question key={position} {...one} position={position} />,
      )}
      <View testID="faqcontent_stillquestions_container" style={styles.footer}>
        <Text testID="faqcontent_stillquestions_text" style={styles.footerText}>
          Still have questions?
        </Text>
        {contactNumber ? (
          <Button
            testID="faqcontent_stillquestions_contactus_btn"
            titleTestID="faqcontent_stillquestions_contactus_text"
            kind="outlined"
            title="Contact us"
            style={styles.contactButton}
            onPress={() => openLink(`tel:+1${contactNumber.replace(/\s/g, '')}`)}
          />
        ) : null}
      </View>
    </ScrollView>
  </View>
);

/**
 * Each question holds its own state, so opening one does not close another, and all start closed.
 */
function Question({ question, answer, position }: { question: string; answer: string; position: number }) {
  // The answer is rendered only while this is true; a closed question has no hidden answer text in
  // the tree.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View testID={`faqcontent_data_${position}`} style={styles.row}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={styles.rowHeader}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text testID={`faqcontent_data_question_${position}`} style={styles.question}>
          {question}
        </Text>
        <Image
          source={isOpen ? images.circle_cheveron_up : images.circle_cheveron_down}
          style={styles.chevron}
        />
      </TouchableOpacity>
      {isOpen && (
        <Text testID={`faqcontent_data_answer_${position}`} style={styles.answer}>
          {answer}
        </Text>
      )}
    </View>
  );
}
