/*
 * Lets the pets of a package perform in random order. AddAnimator collects the animators;
 * RandomPlay freezes them all, sets one going and starts CheckAnimatorFinish, which waits for the
 * end and calls RandomPlay again. The chain goes on until RandomPlay returns early. It starts by
 * itself on enabling if the pet panel is open, and otherwise through begin.
 */
#include "ui/gear/pets/UIPackagePetAnimation.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/LimitedWait.h"
#include "core/toolkit/Lots.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/pets/PetUI.h"
#include "ui/shell/panels/UIManager.h"

const Class UIPackagePetAnimation::description =
    Class::of<UIPackagePetAnimation>("UIPackagePetAnimation")
        .OPERATIONS(UIPackagePetAnimation, AddAnimator, RandomPlay, begin, PlayPet1Action, PlayPet2Action,
                    PlayPet3Action, PlayPet4Action, PlayPet5Action, SetPetStaticAction, SetPetSelectAction);

namespace {

constexpr int kPackagePets = 5;

// The number picks the performance: 2 for a pet whose turn it is, 3 for one set off by playAction.
void select(Animator& pet, int selectId) {
  pet.setTrigger("IsSelect");
  pet.setInt("selectId", selectId);
}

}  // namespace

void UIPackagePetAnimation::onCreated() {
  // AddAnimator only appends, so without this a second call would list the pets twice.
  m_petAnimator.clear();
  m_listInt.clear();
  AddAnimator();
}

void UIPackagePetAnimation::onEnabled() {
  Ref<Object> pets = UIManager::instance->GetPanel(PetUI::Name);
  if (pets && pets->isActive()) RandomPlay();
}

void UIPackagePetAnimation::begin() {
  // A second start would freeze the pet that is on in the middle of its performance.
  if (!m_waiting.isRunning()) RandomPlay();
}

Ref<Animator> UIPackagePetAnimation::petAt(int number) const {
  Ref<Object> pet = object().find(fmt::format("zhuangshi3/GameObject (1)/Pet_{}", number));
  return pet ? pet->getBelow<Animator>() : nullptr;
}

void UIPackagePetAnimation::AddAnimator() {
  for (int i = 1; i <= kPackagePets; ++i)
    if (Ref<Animator> pet = petAt(i)) m_petAnimator.push_back(pet);
  SetPetStaticAction();
}

void UIPackagePetAnimation::SetPetStaticAction() {
  for (int i = 1; i <= kPackagePets; ++i)
    if (Ref<Animator> pet = petAt(i)) pet->setSpeed(0);
}

void UIPackagePetAnimation::SetPetSelectAction() {
  for (int i = 1; i <= kPackagePets; ++i) {
    Ref<Object> pet = object().find(fmt::format("GameObject (2)/Pet_{} (1)", i));
    if (!pet) continue;
    OstrunLog::Log(pet->name());
    // Switched on just while its animator is looked up, and hidden again below.
    pet->setActive(true);
    if (Ref<Animator> animator = pet->getBelow<Animator>()) {
      OstrunLog::Log(animator->object().name());
      m_petAnimator.push_back(animator);
    }
    pet->setActive(false);
  }
}

// Each pet comes once in a round, and none twice running.
void UIPackagePetAnimation::RandomPlay() {
  int count = int(m_petAnimator.size());
  // The test for an empty list also guards the next step, which needs at least one entry to keep.
  if (count == 0 || !isRunning()) return;  // whoever is quick closes the panel before it has grown
  // Once all have been on, only the last one is remembered. With five pets, 2, 0, 4, 1, 3 shrinks
  // to 3, and the next is drawn from 0, 1, 2 and 4.
  if (int(m_listInt.size()) >= count) m_listInt.erase(m_listInt.begin(), m_listInt.end() - 1);
  std::vector<int> others;
  for (int i = 0; i < count; ++i)
    if (std::ranges::find(m_listInt, i) == m_listInt.end()) others.push_back(i);
  // With a single pet no other is left, so it simply comes again.
  ind = others.empty() ? 0 : Lots::oneOf(others);
  m_listInt.push_back(ind);

  // Stops the previous pet as well, so that one at most runs after this.
  for (const Ref<Animator>& pet : m_petAnimator)
    if (pet) pet->setSpeed(0);
  if (!m_petAnimator[ind]) return;
  MusicManager::PlaySelectPet(ind);
  m_petAnimator[ind]->setSpeed(1);
  select(*m_petAnimator[ind], 2);
  m_waiting.start(*this, &UIPackagePetAnimation::CheckAnimatorFinish);
}

// At first the pet still does what it did before.
Routine UIPackagePetAnimation::CheckAnimatorFinish() {
  // Without this first wait the second would end at once, because the animator has not yet reached
  // the new state. Both waits give up after a while, so a pet that never gets there does not hold
  // up the others.
  co_await untilOrTooLong([this] { return isShowingItself(); });
  co_await untilOrTooLong([this] { return !isShowingItself(); });
  // Has to stay the last step: it starts the next wait in the same slot this routine runs in.
  RandomPlay();
}

bool UIPackagePetAnimation::isShowingItself() const {
  if (!m_petAnimator[ind]) return false;
  Animator::Playing now = m_petAnimator[ind]->current();
  // The state can keep its name after its end, so the time is tested too; from 1 on the
  // performance is through.
  return now.name == "Select2" && now.normalizedTime < 1;
}

void UIPackagePetAnimation::playAction(int number) {
  // Numbers count from 1 and positions from 0. A number beyond the list, such as 4 with three
  // pets, is ignored.
  if (int(m_petAnimator.size()) < number || !m_petAnimator[number - 1]) return;
  Animator& pet = *m_petAnimator[number - 1];
  OstrunLog::Log(fmt::format("PlayPet{}Action", number), pet.object().name());
  MusicManager::PlaySelectPet(number - 1);
  select(pet, 3);
}
