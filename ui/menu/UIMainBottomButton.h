// A button of the main menu that leads to things of one kind, such as weapons. It shows the one that the player uses, and says
// what his coins can do there: buy a new one, or make his own stronger.
//
//   <copy of="UI/Widgets/GearIcon" name="PetUI" kind="pet"/>
#pragma once

#include "engine/scene/Object.h"
#include "engine/ui/Image.h"
#include "ui/gear/records/Progression.h"

struct RoleAttr;

enum class UIMainBottomButtonType { Normal, Equiped, Unequiped, Upgrade };

struct UIMainBottomButtonData {
  UIMainBottomButtonType type = UIMainBottomButtonType::Unequiped;
  std::shared_ptr<IPayData> thing;  // what the player uses; it may be none
};

class UIMainBottomButton final : public Component {
 public:
  static const Class description;

  std::string kind;                   // the tag of its items
  Ref<Image> m_spriteItem;            // the thing, or the picture from the layout
  Ref<Object> m_objectFlag;           // a new one can be bought
  Ref<Object> m_objectNormalUpgrade;  // his own can become stronger
  Ref<Object> m_objectUpgrade;        // the same, on the one button that beckons

  static bool isReady(const IPayData& thing);  // the player has it, and coins or diamonds to make it stronger

  void Refresh(const RoleAttr& role);
  void init(const UIMainBottomButtonData& data);
  void setFlags(DealReason payState);
  const UIMainBottomButtonData& getData() const { return m_data; }
  bool isPayable() const;  // coins or diamonds bring something new here, or something stronger

  void onCreated() override;

 private:
  UIMainBottomButtonData m_data;
  Asset<Sprite> m_usual;
};
