// Here the player types a gift code.
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Singleton.h"
#include "engine/ui/TextInput.h"
#include "ui/shell/remote/IptvPanel.h"

class UIInputCode final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIInputCode> instance;
  static constexpr const char* Name = "UIInputCode";

  static void Show();

  // Emptied by each Show(), so a code typed earlier does not come back.
  Ref<TextInput> m_fieldInputCode;

  void OnClickConfirm();
  // Also called by OnClickConfirm() once a code is sent; an empty code leaves the panel open.
  void OnClose() override;

  void onCreated() override;

 private:
  void onItemCount(const ItemCountChangeEvent& event);
};
