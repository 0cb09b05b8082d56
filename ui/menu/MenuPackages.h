// The menu's button for a package that is bought once. Each time the menu opens it is another one that the player lacks.
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/scene/Object.h"

class MenuPackages final : public Component {
 public:
  static const Class description;

  void RefreshRandomPackage();
  void RefreshPackage(int itemID);  // shows the button of this one as long as the player lacks it

  void OnClickPackageLucky();
  void OnClickPackageMerrow();

  Ref<Object> m_objectPackageLusky, m_objectPackageMerrow;  // set by the layout

  void onEnabled() override;

 private:
  void offer(int itemID, int otherID);
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) { RefreshPackage(evt.itemId); }
};
