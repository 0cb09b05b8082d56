// The player picks who goes along, before a run: all companions as cards, the three places, and a button that starts the run.
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/gear/companions/CompanionConfig.h"
#include "ui/shell/remote/IptvPanel.h"

class UICompanionBottomButton;
class UICompanionCard;
class UINumber;

class UICompanion final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UICompanion> instance;
  static constexpr const char* c_name = "UICompanion";

  static void Show(const Callback<>& callback);  // which starts the run
  void init(const Callback<>& callback);
  void Refresh(bool isRefresh);
  int getCount() const;  // of pages

  void OnClickCompanion0() { withCompanion(0); }
  void OnClickCompanion1() { withCompanion(1); }
  void OnClickCompanion2() { withCompanion(2); }
  void ChooseCompanion(const std::shared_ptr<CompanionConfig>& cc);
  void OnClickCloseChoosing();
  void OnClickStartGame();
  void OnClose() override;

  // Set by the layout.
  std::vector<Ref<UICompanionCard>> m_listCompanionCard;
  std::vector<Ref<UICompanionBottomButton>> m_listCompanionButton;
  int width = 3, height = 2;                                               // of a page, in cards
  float m_intervalCompanionWidth = 384, m_intervalCompanionHeight = -240;  // from card to card
  Ref<UINumber> m_numberFighting;
  Ref<Object> m_objectChoosing;  // seen while the player fills a place
  std::vector<Ref<Object>> m_listLeftRightButton;

  void onCreated() override;
  void onEnabled() override;

 private:
  void withCompanion(int slot);
  void RefreshCompanion(bool isRefresh);
  void RefreshCompanionButton();
  void turned() { Refresh(true); }
  bool isChoosing() const;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) { changed(evt.itemId); }
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) { changed(evt.itemId); }
  void changed(int itemId);

  int m_companionIndex = 0;  // the place pressed last
  Callback<> m_callback;
};
