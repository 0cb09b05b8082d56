// The button of a level on the map.
#pragma once

#include "engine/ui/Image.h"

class Text;
class UILevelStar;

class MapItemUI final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Ref<UILevelStar> m_star;
  Ref<Image> m_imageLevelType, m_lockImage;
  Ref<Text> m_textLevel;

  void init(int level, const std::string& format);  // the number of levels before it; {0} stands for its own
  void Refresh();
  bool isNext() const;
  bool isEnableClick() const;  // the level is won, or comes next
  void OnClickStartGame();

 private:
  int m_level = 0;
  std::string m_stringF;
};
