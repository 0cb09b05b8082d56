// Sells five of an item that is used up in a run.
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class ButtonPayConfig;
class Image;
class Text;
struct Item;

class UIGamePropBuy final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIGamePropBuy> instance;
  static constexpr const char* c_name = "UIGamePropBuy";
  using CallBack_Void_B = Answer<bool>;  // bought; it hears that when the panel closes

  static void Show(const std::shared_ptr<Item>& item, CallBack_Void_B callback);
  void Refresh();
  void OnClickBuy();
  void OnClose() { close(false); }

  // Set by the layout.
  Ref<Image> m_imageItem;
  Ref<Text> m_textName, m_textDescription;
  Ref<ButtonPayConfig> m_button;
  std::string m_stringUnlock = "购买";

  void onCreated() override { instance = this; }

 private:
  void bought(bool isPaid);
  void close(bool isBought);

  std::shared_ptr<Item> m_item;
  CallBack_Void_B m_callback;
};
