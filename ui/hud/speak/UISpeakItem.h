// A speech bubble on one side of the screen, with the one who speaks.
#pragma once

#include "engine/scene/Component.h"

class Image;
class Text;
class UIModelHelper;
struct SpeakItem;

class UISpeakItem final : public Component {
 public:
  static const Class description;

  Ref<Image> m_imageName;  // his picture; without one his figure stands there
  Ref<Text> m_textName, m_textMessage;
  Ref<Object> m_objectPoint;   // he can go on
  Ref<UIModelHelper> m_model;  // the figure of a role, a pet or another item

  void show(const SpeakItem& line);
};
