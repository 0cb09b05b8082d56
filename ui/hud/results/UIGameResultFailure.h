// The end of a level that was lost. It offers to make the hero stronger, but not with what was offered when he died.
#pragma once

#include "ui/hud/offers/PushUI.h"
#include "ui/levelmode/levels/LevelRecords.h"

class UIGameResultFailure final : public PushUI {
 public:
  static const Class description;
  static inline Singleton<UIGameResultFailure> s_instance;
  static constexpr const char* Name = "UIGameResultFailure";

  static void Show(bool isSuccess, const GameOverMessage& message);
  void OnClose() override;

  void onCreated() override { s_instance = this; }

 protected:
  Offer chooseOffer() const override;

 private:
  void init();
};
