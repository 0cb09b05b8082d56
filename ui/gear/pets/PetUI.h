// All pets, a page for each. The player buys them here, makes them stronger and chooses which one goes along.
#pragma once

#include "ui/gear/panels/GearPage.h"

class PetButtonCarry;

class PetUI final : public GearPage {
 public:
  static const Class description;
  static constexpr const char* Name = "PetUI";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;  // a pet that the player lacks
  std::string iconOf(int page) const override;
  void Refresh(bool isModel) override;

  void OnClickPetCarry();
  void OnClickPetPackage();

  Ref<PetButtonCarry> m_petbuttonCarry;
  Ref<Object> m_objectPackage;  // offers all pets at once

  void onCreated() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
};
