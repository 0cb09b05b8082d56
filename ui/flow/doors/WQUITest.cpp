/*
 * Finds a pet's model by position, whether the caller has a number or an item.
 */
#include "ui/flow/doors/WQUITest.h"

#include "core/items/ItemID.h"
#include "engine/scene/Class.h"

const Class WQUITest::description =
    Class::of<WQUITest>("WQUITest").FIELDS(WQUITest, Boats, Pets, Rides, MaxLevelRole);

Object& WQUITest::GetPetModelByID(int id) const {
  // Number 2 and item Pet1 + 2 both give the third model; `at` throws past the end.
  return Pets.at(id < ItemID::Pet1 ? id : id - ItemID::Pet1)->copy();
}
