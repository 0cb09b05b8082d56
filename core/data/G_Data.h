// One cell of the blackboard. It holds a whole number, a real number and a text at once: writing one of them does not
// change the others.
#pragma once

#include <string>
#include <vector>

enum class G_ValueType { Int, Float, String, UnKnown };

struct G_Data {
  G_ValueType mType = G_ValueType::Int;  // the kind that was written last
  int iVal = 0;
  float fVal = 0;
  std::string sVal;
  std::vector<G_Data> list;  // sub-cells

  void set(int value) { iVal = value, mType = G_ValueType::Int; }
  void set(float value) { fVal = value, mType = G_ValueType::Float; }
  void set(std::string_view value) { sVal = value, mType = G_ValueType::String; }
  void add(int value);
  void add(float value) { set(fVal + value); }
  G_Data& sub(int index);  // adds missing ones
  void reset();

  // The value that was written last, turned into that kind. A text that is no number gives -1.
  int asInt() const;
  float asFloat() const;
  std::string asText() const;
};
