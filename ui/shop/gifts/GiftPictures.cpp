/*
 * Picks a texture under petegg by an item's number or by a given name and puts it on the
 * SpriteRenderer of the same object.
 */
#include "ui/shop/gifts/GiftPictures.h"

#include "core/items/ItemID.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/ui/SpriteRenderer.h"

const Class DefaultRoleModel::description = Class::of<DefaultRoleModel>("DefaultRoleModel");
const Class DefaultRiderModel::description = Class::of<DefaultRiderModel>("DefaultRiderModel");
const Class GiftController::description = Class::of<GiftController>("GiftController");

namespace {

void showPicture(const Component& view, const std::string& name) {
  auto texture = Resources::load<Texture>("petegg/" + name);
  // If the texture can't be loaded, the former picture stays.
  if (texture) view.object().get<SpriteRenderer>()->setSprite(std::make_shared<Sprite>(texture));
}

}  // namespace

void DefaultRoleModel::BindRole(int roleId, int skinIndex) {
  this->roleId = roleId;
  // Numbers count from 1 at Role1. The item two after it, with skin 1, gives "role_31": number and
  // skin stand together without a separator. Ids before Role1 show the general gift.
  int number = roleId - ItemID::Role1 + 1;
  showPicture(*this, number < 1 ? "roleGift" : fmt::format("role_{}{}", number, skinIndex));
}

void DefaultRiderModel::BindPet(int riderId) {
  this->riderId = riderId;
  int number = riderId - ItemID::Rider_Start + 1;
  showPicture(*this, number < 1 ? "riderGift" : fmt::format("rider_{}", number));
}

void GiftController::SetSprite(const std::string& name) {
  showPicture(*this, name);
}
