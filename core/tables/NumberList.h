// A cell of a table that holds a list of numbers, such as "3,7,12". It can be a field of a row, and is used like a vector.
// What cannot be read is -1, so the others keep their places.
#pragma once

#include <string>
#include <vector>

class NumberList : public std::vector<int> {
 public:
  const std::string& text() const { return m_text; }
  void setText(std::string text);
  std::string problem() const;  // which part is no number; empty when all are

 private:
  std::string m_text;
};
