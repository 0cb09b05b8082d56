// The store: pages of packs, each with its price. The first one is a video that brings diamonds for nothing.
//
//   StoreUI::Show();
//   StoreUI::Show({*this, &MapUI::refresh});   // runs when it is closed
//
// The layout places the cells; content/data/shopCfg.xml says what they sell.
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/UIPositionPoint.h"

class StoreItemUI;

class StoreUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<StoreUI> instance;
  static constexpr const char* c_name = "StorePanel";
  using CallBack_Void = Callback<>;

  static void Show(const CallBack_Void& callBack = {});  // in front of all others

  void init(const CallBack_Void& callBack);  // with the first page
  void Refresh();
  void OnClickPrevious() { turn(-1); }
  void OnClickNext() { turn(1); }
  void OnClose() override;

  static int getCount();  // packs
  int getCountPosition() const;

  // Set by the layout.
  std::vector<Ref<StoreItemUI>> m_listStoreItem;  // it has the first one
  int m_width = 1, m_height = 1;                  // of a page, in cells
  Ref<UIPositionPoint> m_positonPoint;            // a dot for each page
  std::vector<Ref<Object>> m_listObjectLeftRight;

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  int pageSize() const { return m_width * m_height; }
  void turn(int pages);
  void onUpgraded(const ItemUpgradeEvent& event);
  void onCountChanged(const ItemCountChangeEvent& event);

  int m_index = 0;  // the page, from 0 on
  CallBack_Void s_callBack;
};
