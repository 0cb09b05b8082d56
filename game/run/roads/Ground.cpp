#include "game/run/roads/Ground.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/run/control/Master.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/roads/TrainContainer.h"
#include "game/run/schemes/Obstacles.h"

const Class Ground::description = Class::of<Ground>("Ground").FIELDS(Ground, start, end);

void Ground::PlaceAt(const Object& anchor) {
  object().setRotation(start->localRotation().inverse() * anchor.rotation());
  object().setPosition(anchor.position() - object().rotation() * start->localPosition());
}

void Ground::HideGround() {
  preGround = nullptr;
  if (nextGround) nextGround->preGround = nullptr;
  nextGround = nullptr;
  if (auto schemes = object().get<Obstacles>())
    schemes->OnDisableObstacle();
  else
    AssetManager::instance->addObject(object());
}

// On a train the roads move and the fight stands still.
void Ground::onFrame() {
  if (!TrainContainer::instance || !Master::IsGameRun()) return;
  object().translate(-kForward * TrainContainer::instance->GetCurSpeed() * Clock::delta());
}
