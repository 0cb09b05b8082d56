// For developers: a button for each kind of skill, and one that ends it. No scene has it.
#include "engine/debug/Overlay.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillManage.h"
#include "ui/gear/skills/SkillManager.h"

class GUISkillManager final : public Component {
 public:
  static const Class description;

  bool isShowGUI = true;

  void onOverlay() override;
};
const Class GUISkillManager::description =
    Class::of<GUISkillManager>("GUISkillManager").field("isShowGUI", &GUISkillManager::isShowGUI);

namespace {

// Each inner list becomes one row of buttons on the screen, drawn in this order.
const std::vector<TypeSkill::Id> kSkillRows[] = {
    {TypeSkill::火龙卷, TypeSkill::雷霆万钧, TypeSkill::万剑诀, TypeSkill::岩球弹, TypeSkill::星陨弹,
     TypeSkill::龙卷风, TypeSkill::飓风, TypeSkill::电光一闪},
    {TypeSkill::陨石天降, TypeSkill::激光炮, TypeSkill::毒弹, TypeSkill::暴风雪, TypeSkill::箭雨,
     TypeSkill::大海无量, TypeSkill::龙卷风移动, TypeSkill::未命名技能},
    {TypeSkill::龙卷风群}};

}  // namespace

void GUISkillManager::onOverlay() {
  if (!isShowGUI) return;
  // The place of the next button. It moves right by its own width, so the eight buttons of the
  // first row begin at x = 0, 100 and so on up to 700.
  Rect place{0, 0, 100, 50};
  for (const auto& row : kSkillRows) {
    for (TypeSkill::Id type : row) {
      // One call both draws the button and tells whether it was pressed, so the skill starts from
      // within the drawing.
      if (Overlay::button(place, nameOf(type)))
        SkillManage::instance->UseSkill(type, false, SkillManager::instance->anyOfType(type));
      place.x += place.width;
    }
    // This runs after the last row too, so place has already left the rows when the loop ends.
    place = {0, place.top(), place.width, place.height};
  }
  place.y += place.height;  // not to be pressed by mistake
  if (Overlay::button(place, "结束技能")) SkillBase::ClearSkill();
}
