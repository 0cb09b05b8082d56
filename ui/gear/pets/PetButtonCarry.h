// The button that takes a pet along. For the one that goes along already there is a mark in its place.
#pragma once

#include "engine/scene/Object.h"

class Text;

class PetButtonCarry final : public Component {
 public:
  static const Class description;

  void init(int petItemId, bool isOwned);

  // Set by the layout.
  std::string m_stringCarry = "一键携带";
  Ref<Text> m_text;
  Ref<Object> m_carryTip;
};
