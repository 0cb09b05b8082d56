// A skill whose template does everything by itself.
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"

class SkillNQ final : public SkillBase {
 public:
  static const Class description;
};
const Class SkillNQ::description = Class::of<SkillNQ, SkillBase>("SkillNQ");
