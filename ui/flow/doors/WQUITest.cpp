#include "ui/flow/doors/WQUITest.h"

#include "core/items/ItemID.h"
#include "engine/scene/Class.h"

const Class WQUITest::description =
    Class::of<WQUITest>("WQUITest")
        .field("Boats", &WQUITest::Boats)
        .field("Pets", &WQUITest::Pets)
        .field("Rides", &WQUITest::Rides)
        .field("MaxLevelRole", &WQUITest::MaxLevelRole);

Object& WQUITest::GetPetModelByID(int id) const {
  return Pets.at(id < ItemID::Pet1 ? id : id - ItemID::Pet1)->copy();
}
