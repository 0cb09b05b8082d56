// The energy that beaten enemies leave. When there is enough, the hero can use his greatest skill.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class GameRunEnergyPoint;
class Gauge;
class TweenAnimation;
struct SkillConfig;

class GameRunEnergyUI : public Component {
 public:
  static const Class description;

  // Set by the layout.
  int m_energyMax = 30;
  Ref<Gauge> m_sliderEnergy;
  Ref<GameRunEnergyPoint> m_point;                       // the original of all that fly here; may be missing
  std::vector<Ref<Object>> m_listObjectEnergyFill;       // seen while it is full
  std::vector<Ref<TweenAnimation>> m_listFullAnimation;  // begin when it becomes full
  float m_Fdelay = 0.5f;                                 // seconds between two points
  float m_FdurationSkill = 3;      // seconds after the skill in which a press says nothing
  float m_FdurationEnergy = 0.5f;  // of the way to a new value
  Ref<Object> m_objectHand;        // points to the full bar where it can be touched
  Ref<Object> m_objectEnergyTips;
  float m_FdurationShowTips = 0.5f;
  std::string m_stringEnergyNotEnough = "击倒更多敌人，攒满怒气！";

  void init(bool refreshData);  // true: empty, too
  void SetActive(bool isActive) { object().setActive(isActive); }
  void Hide() { SetActive(false); }

  // So many points fly here from that point of the screen, one after the other: from `minCount` to below `maxCount`.
  void AddEnergyPoint(int minCount, int maxCount, Vec3 position);
  void addEnergy(int energy);
  void ShowEnergyTips() { m_tipping.start(*this, &GameRunEnergyUI::showTips); }
  virtual void OnClickEnergy();
  virtual bool OnIptvEnergy();  // by the key that strikes
  int energy() const { return m_energy; }

  void onFrame() override;

 protected:
  bool isFull() const { return m_energy >= m_energyMax; }
  void set(int energy, float seconds);  // for the way there

 private:
  static std::shared_ptr<SkillConfig> skillOfRole();
  bool use(const std::shared_ptr<SkillConfig>& skill);
  void showFull();
  Routine addPoints(int count, Vec3 position);
  void addPoint(Vec3 position);
  Routine showTips();

  int m_energy = 0;
  float m_FdurationSkillSelf = 0;
  RoutineSlot m_tipping;
};
