// The card of a companion: who he is, his stars and his power. A press opens all about him.
#pragma once

#include "engine/scene/Component.h"
#include "ui/gear/companions/CompanionConfig.h"

class ButtonPayConfig;
class Image;
class Text;
class UILevelStar;

class UICompanionCard final : public Component {
 public:
  static const Class description;

  // By its place on the panel, or its item. Without `isRefresh` only another one is shown anew.
  void init(int index, bool isRefresh);
  void initByItemID(int itemID, bool isRefresh);
  void Refresh();
  void RefreshChoose(bool isChoose);  // while the player picks somebody to go along
  void OnClickUnlockUpgrade();
  void OnClickChoose();  // on the panel before a run

  // Set by the layout. The button, the name and the marks may be missing.
  Ref<ButtonPayConfig> m_button;
  std::string m_stringBuy = "获 得", m_stringUpgrade = "升 级", m_stringMax = "已满级";
  Ref<UILevelStar> m_level;
  Ref<Text> m_labelName, m_labelFighting;
  Ref<Image> m_spriteItem;
  Ref<Object> m_objectCompanion;  // he goes along
  Ref<Object> m_objectGet, m_objectGetNot;

 private:
  void show(std::shared_ptr<CompanionConfig> companion, bool isRefresh);
  void RefreshButton();
  bool isCarried() const;

  std::shared_ptr<CompanionConfig> m_companionConfig;
};
