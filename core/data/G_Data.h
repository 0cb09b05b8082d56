// One cell of the blackboard. Its numbers and its text lie side by side: writing one leaves the others.
#pragma once

#include <string>
#include <vector>

enum class G_ValueType { Int, Float, String, UnKnown };

struct G_Data {
  G_ValueType mType = G_ValueType::Int;  // what was written last
  int iVal = 0;
  float fVal = 0;
  std::string sVal;
  std::vector<G_Data> list;  // sub-cells

  void set(int value) { iVal = value, mType = G_ValueType::Int; }
  void set(float value) { fVal = value, mType = G_ValueType::Float; }
  void set(std::string_view value) { sVal = value, mType = G_ValueType::String; }
  void add(int value);
  void add(float value) { set(fVal + value); }
  G_Data& sub(int index);  // made when missing, with all before it
  void reset();

  // What was written last, read as that kind; -1 for a text that is no number.
  int asInt() const;
  float asFloat() const;
  std::string asText() const;
};
