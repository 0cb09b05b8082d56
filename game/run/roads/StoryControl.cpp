/*
 * Starts a dialogue when the hero touches a road box, provided the run is on and no skill locks
 * his movement. A contact at the wrong moment sets m_isMissed, and the contacts that follow try
 * again until one gets through. The lead over the hero passes to the dialogue before its window
 * opens, and the window's callback gives it back.
 */
#include "game/run/roads/StoryControl.h"

#include "engine/base/Console.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "game/run/roads/Ground.h"
#include "game/run/schemes/TriggerBox.h"
#include "game/skills/SkillManage.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/levelmode/speak/SpeakSystem.h"

const Class StoryControl::description =
    Class::of<StoryControl>("StoryControl").field("storyID", &StoryControl::storyID);

void StoryControl::onContactEnter(Collider& other) {
  if (other.object().name() != "Player" || !other.object().hasTag("Player")) return;
  // Written anew on each try, so the first one that gets through also ends the retries of
  // onContactStay.
  m_isMissed = !Master::IsGameRun() || SkillManage::isSkillLockMove();
  if (!m_isMissed) tell();
}

// The hero stands until it is over, even if a finger still holds a button.
void StoryControl::tell() {
  if (!SpeakSystem::instance->getSpeakModelLevel(storyID))
    return Console::error("{} opens dialogue {}, which does not exist", object().path(), storyID);
  Ref<Ground> road = object().getAbove<Ground>();
  const std::string key = road ? road->key : "";
  // Both early returns stand before the lead is taken. Only the closing callback gives it back,
  // and it would not come if nothing was shown.
  if (SpeakSystem::instance->isVisit(storyID, key)) return;
  Callback<bool> closed(
      *this, [this](bool) { PlayerControl::instance->lead.giveBack(Leader::Dialogue, *this); });
  PlayerControl::instance->lead.take(Leader::Dialogue, *this);  // first: one without lines is over at once
  UISpeak::Show(storyID, closed, key);
}

StoryControlData StoryControl::Serialize() const {
  StoryControlData record;
  record.readPlaceOf(object());
  TriggerBox::read(object(), record.center, record.size);
  record.storyID = storyID;
  return record;
}

void StoryControl::Deserialize(const StoryControlData& record) {
  TriggerBox::place(object(), record, record.center, record.size);
  storyID = record.storyID;
}
