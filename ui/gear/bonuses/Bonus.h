// One bonus as tables write it, and the sum of several.
#pragma once

#include <string>

enum class AdditionType {
  NONE,
  NUMBIC,  // an amount
  Rate,    // a percentage
};

// "20" adds twenty, "15%" adds fifteen in a hundred. Everything else, 0 and less too, adds nothing.
class Bonus {
 public:
  const std::string& text() const { return m_text; }
  void setText(std::string text);

  AdditionType type = AdditionType::NONE;
  float value = 0;

 private:
  std::string m_text;
};

struct BonusSum {
  float rate = 0;  // 0.15 is fifteen in a hundred
  float amount = 0;

  void add(const Bonus& bonus);
  float on(float value) const { return (1 + rate) * value + amount; }
};
