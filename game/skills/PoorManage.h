// The objects that skills show, by the paths of their templates. What goes back is used again. The pool ends with its scene,
// and the next request makes another one.
//
//   Ref<Object> arrow = SkillHelper::InstanceObject("Skill/Skill_箭雨_1");   // switched on; none without a template
//   SkillHelper::DestroyObjectDelay(arrow, 2);
#pragma once

#include <map>
#include <vector>

#include "engine/base/Asset.h"
#include "engine/scene/Component.h"

struct Template;

class PoorManage final : public Component {
 public:
  static const Class description;
  static PoorManage& instance();

  Ref<Object> InstanceObject(std::string_view path);

 private:
  struct Stock {
    Asset<Template> source;  // none when there is no such file
    std::vector<Ref<Object>> made;
  };
  std::map<std::string, Stock, std::less<>> m_dictPoor;
};
