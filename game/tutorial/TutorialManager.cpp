#include "game/tutorial/TutorialManager.h"

#include "engine/scene/Class.h"

const Class TutorialManager::description =
    Class::of<TutorialManager>("TutorialManager").field("isSkip", &TutorialManager::isSkip);
