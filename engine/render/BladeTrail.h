// The streak that a weapon leaves while it strikes. It lies in the hand beside the weapons, and takes the one that the
// hand holds at that moment. Clips say when it cuts:
//
//   <pose at="0.08"><part path="TrailR" BladeTrail.cuts="true"/></pose>
#pragma once

#include <vector>

#include "engine/render/Blade.h"
#include "engine/render/Renderer.h"
#include "engine/render/Ribbon.h"

class BladeTrail : public Renderer {
 public:
  static const Class description;

  float time = 0.13f;  // seconds until a part of the streak has faded

  bool cuts() const { return m_cuts; }
  void setCuts(bool cuts);

  Box bounds() const override;
  bool isEmpty() const override { return m_way.size() < 2; }
  void draw(DrawList& list) override;
  void onEnabled() override;
  void onLateFrame() override;

 protected:
  const Asset<Material>& plainMaterial() const override;

 private:
  struct Step {
    Vec3 grip{0}, from{0}, to{0};  // the latter two as seen from the grip
    double when = 0;
  };
  static Step between(const Step& a, const Step& b, float share);
  Ref<Blade> bladeInHand() const;
  Step stepOf(const Blade& blade) const;
  void addRow(const Step& step);

  bool m_cuts = false;
  Ref<Blade> m_blade;               // in the hand
  std::uint32_t m_treeVersion = 0;  // when it was found
  std::optional<Step> m_last;       // where the blade was in the last frame: a blow begins there
  RecycledList<Step> m_way;         // the latest first
  double m_now = 0;                 // seconds for which it has run
  Ribbon m_ribbon;
};
