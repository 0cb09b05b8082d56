// The words of one line of a play script, which are read one after the other. A word that is missing or wrong throws.
#pragma once

#include <string>
#include <vector>

class PlayLine {
 public:
  explicit PlayLine(const std::string& text);  // "in quotes" is one word; # begins a comment

  std::string word();
  float number();
  int integer();
  std::string peek() const;  // empty at the end
  bool isAtEnd() const { return m_next == m_words.size(); }

 private:
  std::vector<std::string> m_words;
  std::size_t m_next = 0;
};
