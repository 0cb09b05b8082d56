// Shows roles as figures. Each has a place of its own and comes there once; after that it only wakes up again.
#pragma once

#include <map>

#include "engine/animation/Animator.h"

class LoadPackageModel final : public Component {
 public:
  static const Class description;

  Ref<Object> m_Mode1Parent, m_Mode2Parent, m_Mode3Parent, m_Mode4Parent, m_Mode5Parent;  // set by the layout

  bool Show(int itemID);  // false when the layout has no place for it
  void LoadModel_1() { Show(100); }
  void LoadModel_2() { Show(101); }
  void LoadModel_3() { Show(102); }
  void LoadModel_4() { Show(103); }
  void LoadModel_5() { Show(104); }

 private:
  void LoadModel(int itemID, Object& parent);

  struct Figure {
    Ref<Animator> role, wings;
  };
  void wake(const Figure& figure) const;
  std::map<int, Figure> m_figures;  // by item
};
