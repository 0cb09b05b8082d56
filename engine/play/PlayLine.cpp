/*
 * Splits a line into words when it is made, then hands them out in order. The number readers go
 * through `word`, so they move on even if the word turns out to be no number.
 */
#include "engine/play/PlayLine.h"

#include "engine/base/Numbers.h"

PlayLine::PlayLine(const std::string& text) {
  constexpr const char* kBlank = " \t\r";
  std::size_t from = text.find_first_not_of(kBlank);
  // Only a # where a word would begin starts a comment: `a#b` is one word.
  while (from != std::string::npos && text[from] != '#') {
    bool isQuoted = text[from] == '"';
    // `from` steps past the opening quote here, so the quotes stay out of the word.
    std::size_t end = isQuoted ? text.find('"', ++from) : text.find_first_of(kBlank, from);
    if (isQuoted && end == std::string::npos) throw std::runtime_error("a quote has no end");
    // After the last word `end` may be npos; `substr` then stops at the end of the text.
    m_words.push_back(text.substr(from, end - from));
    from = text.find_first_not_of(kBlank, isQuoted ? end + 1 : end);
  }
}

std::string PlayLine::word() {
  if (isAtEnd()) throw std::runtime_error("there is a word missing at its end");
  return m_words[m_next++];
}

float PlayLine::number() {
  std::string text = word();
  if (auto value = parseFloat(text)) return *value;
  throw std::runtime_error("\"" + text + "\" is no number");
}

int PlayLine::integer() {
  std::string text = word();
  if (auto value = parseInt(text)) return *value;
  throw std::runtime_error("\"" + text + "\" is no whole number");
}

std::string PlayLine::peek() const {
  return isAtEnd() ? std::string() : m_words[m_next];
}
