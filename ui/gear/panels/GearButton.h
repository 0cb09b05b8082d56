// Buys something for the thing that its panel shows. What it says is what its press pays; without anything to buy it is gone.
//
//   <buy name="m_buttonUnlock" reason="Unlock" m_stringUnlock="觉 醒"/>
//   <buy name="m_buttonUpgrade" reason="Upgrade" m_stringMax="已满级"/>
//
// The panel needs no code for it. `Intelligent` is whatever comes next, on the shortest way to the highest level.
#pragma once

#include "core/items/IPayData.h"
#include "engine/scene/Component.h"
#include "services/logs/ButtonLog.h"

// What the number beside its caption means.
enum class GearBadge { None, LevelsLeft, Level };
const Names& names(GearBadge);

class GearButton final : public Component {
 public:
  static const Class description;

  DealReason reason = DealReason::Intelligent;
  ButtonID m_buttonID = ButtonID::None;  // for the log
  GearBadge badge = GearBadge::None;     // an `Upgrade` counts the levels left by itself

  // What it says, by what it buys.
  std::string m_stringUnlock = "解 锁", m_stringUpgrade = "升 级", m_stringQuickUpgrade = "一键满级";
  std::string m_stringEvolution = "进 化", m_stringSuperEvolution = "超级进化";
  std::string m_stringMax;  // for a thing on its highest level

  void init(std::shared_ptr<IPayData> thing);  // the panel does it at each refresh
  void onClick(const Pointer&) override;

 private:
  const std::string& captionOf(DealReason bought) const;
  int number() const;

  std::shared_ptr<IPayData> m_thing;
};
