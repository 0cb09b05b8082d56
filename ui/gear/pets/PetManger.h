// The pets, and the one that goes along.
#pragma once

#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/records/RecordManager.h"

// Holds the records of the table "petConfig" and the id of the pet that goes along, stored under
// "pet_currents_id" and -1 at first. Pets are found by item id or by their place on the panel; the
// choice itself is kept as an item id.
class PetManger final : public RecordManager<PetAnimalConfigs> {
 public:
  static inline Lazy<PetManger> instance;
  PetManger() : RecordManager("petConfig", {"pet_currents_id", Store::Plain, -1}) {
    records.complaint = "加载人物配置文件出错";
  }

  std::shared_ptr<PetAnimalConfigs> getPetAttrsByItemID(int id) const { return records.find(id); }
  // Takes the place on the panel, not an item id.
  std::shared_ptr<PetAnimalConfigs> getPetAttrsByItemIDByIndex(int showIndex) const {
    return records.findBy(&PetAnimalConfigs::showIndex, showIndex);
  }
  int getPetCount() const { return count(); }

  int curPetID() const { return ICurrentID(); }  // -1: none
  std::shared_ptr<PetAnimalConfigs> current() const { return getPetAttrsByItemID(curPetID()); }
  void setCurPetID(int id) { setICurrentID(id); }
  // Does the same as setCurPetID.
  void setCurPetItemID(int id) { setICurrentID(id); }
};
