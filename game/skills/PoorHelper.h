// Brings an object of a skill back to the pool. The time until then stands still while the skill does, and so do its clips.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class SkillBase;

class PoorHelper final : public Component {
 public:
  static const Class description;

  std::string m_stringSource;  // the path of its template
  float m_delay = 0;           // of its latest return

  const Ref<SkillBase>& skill() const { return m_skillbase; }
  void SetSkillBase(const Ref<SkillBase>& skill) { m_skillbase = skill; }

  void DestroyDelay(float delay, const Callback<>& callback);  // in place of a return that is pending
  void DestroyDelay2();                                        // now

  void onFrame() override;

 private:
  Routine DestroyDelay1(float delay);
  bool m_isRun() const;

  Ref<SkillBase> m_skillbase;  // that uses it now, or has used it last
  Callback<> m_callback;
  RoutineSlot m_returning;
  bool m_isMoving = true;
};
