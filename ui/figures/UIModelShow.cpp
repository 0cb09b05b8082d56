/*
 * Fills the stage with two figures. `init` gives the main item to one helper and the pet to the
 * other, lets them show themselves together, and then places them and the podium. Where they stand
 * comes from two tables that lead from an item's tag to a field of the layout. `stepAside` works
 * apart from this: it moves `m_figure` as a whole.
 */
#include "ui/figures/UIModelShow.h"

#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/panels/UIManager.h"

const Class UIModelShow::description =
    Class::of<UIModelShow>("UIModelShow")
        .FIELDS(UIModelShow, m_model0, m_model1, m_offset0, m_offset1, m_offsetEquipment, m_offsetBackpack,
                m_objDizuo, m_figure, m_roleDizuopos, m_wingDizuopos, m_petDizuopos, m_skinDizuopos,
                m_payDizuopos);

namespace {

struct Place {
  const char* tag;
  Vec3 UIModelShow::*offset;
};
constexpr Place kViews[] = {
    {TagString::Equipment, &UIModelShow::m_offsetEquipment},
    {TagString::Backpack, &UIModelShow::m_offsetBackpack},
};
constexpr Place kPodiums[] = {
    {TagString::Role, &UIModelShow::m_roleDizuopos},
    {TagString::Wing, &UIModelShow::m_wingDizuopos},
    {TagString::Pet, &UIModelShow::m_petDizuopos},
    {TagString::Skin, &UIModelShow::m_skinDizuopos},
};

template <std::size_t n>
const Place* find(const Place (&places)[n], const std::string& tag) {
  auto found = std::ranges::find(places, tag, &Place::tag);
  return found == std::end(places) ? nullptr : found;
}

}  // namespace

void UIModelShow::Show() {
  OstrunLog::Log(Name);
  UIManager::instance->ShowPanel(Name);
  UIManager::instance->sendToBack(Name);
  // This comes after `ShowPanel`, because `instance` is set only when the component has been
  // created.
  instance->init(nullptr, nullptr, false);
}

void UIModelShow::Hide() {
  UIManager::instance->HidePanel(Name);
}

void UIModelShow::init(const Shown& roleItem, const Shown& petItem, bool isShowWeapon) {
  m_model0->init(roleItem, false, roleItem && isShowWeapon);
  // A pet without a main item is dropped, so a null first item clears both figures.
  m_model1->init(roleItem ? petItem : nullptr, false, false);
  if (!roleItem) return;
  playTouch(petItem != nullptr);
  place(roleItem->tag, petItem != nullptr);
}

void UIModelShow::stepAside(float x, float seconds) {
  if (!m_figure || x == m_aside) return;
  m_moving.stop();
  m_aside = x;
  // Each step adds only the difference to the step before, so the figure's own position is kept.
  // On the way from 0 to -200, the steps -50 and -120 move it by -50 and then by -70. A new call
  // goes on from `m_moved`, where the old motion stopped.
  m_moving = Motion::value(*this, m_moved, x, seconds, [this](float moved) {
    m_figure->setLocalPosition(m_figure->localPosition() + Vec3(moved - m_moved, 0, 0));
    m_moved = moved;
  });
}

// Now and then the two play with each other.
void UIModelShow::playTouch(bool hasPet) {
  Ref<Object> role = m_model0->getModel();
  if (!role) return;
  bool isTouch =
      hasPet && WQUIInterface::instance->mInf->isTouchPetAvilable(role) && Random::range(0, 100) > 50;
  // Both get the same answer, otherwise one would play without the other.
  m_model0->RefreshAnimation(isTouch);
  m_model1->RefreshAnimation(isTouch);
}

void UIModelShow::place(const std::string& tag, bool hasPet) {
  const Place* view = find(kViews, tag);
  // A pet goes before the tag. Alone, a tag that is not in `kViews` stands at the origin.
  m_model0->object().setLocalPosition(hasPet ? m_offset0 : view ? this->*view->offset : Vec3(0));
  m_model1->object().setLocalPosition(m_offset1);
  if (!m_objDizuo) return;
  if (const Place* podium = find(kPodiums, tag)) m_objDizuo->setLocalPosition(this->*podium->offset);
  // This comes last, so it replaces the podium position chosen by the tag.
  if (DataController::DistinguishPayUI()) m_objDizuo->setLocalPosition(m_payDizuopos);
}
