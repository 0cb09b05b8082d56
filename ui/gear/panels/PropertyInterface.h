// The card of a thing: its name, grade and level, and its properties now and on the level that can be bought. Lists hold a text,
// or a bar, for each property. Copy it from "UI/Blocks/PropertyCard".
#pragma once

#include "core/items/IPayData.h"
#include "engine/scene/Component.h"

class Image;
class SliderProperty;
class Text;

class PropertyInterface final : public Component {
 public:
  static const Class description;

  Ref<Text> m_itemtName, m_level, m_desc;
  Ref<Image> m_grade;
  Ref<Object> m_unLockObj, m_lockObj, m_maxObj;  // seen while he lacks it, can improve it, and no longer can
  std::vector<Ref<Text>> m_ItemCurInfor, m_ItemNextInfor, m_ItemMaxInfor;
  std::vector<Ref<SliderProperty>> m_listSlider;
  std::vector<std::string> m_listName;  // of the properties, for the bars

  void InitProPerMsg(const IPayData& payData, int nextLevel);

 private:
  void showProperties(const IPayData& payData, int level, int next);
};
