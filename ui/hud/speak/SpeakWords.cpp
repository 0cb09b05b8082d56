// A word of play scripts that leaves out what is said, and, before a level, all until the player is free to walk: skip story
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/speak/UISpeak.h"

namespace {

constexpr float kPause = 0.3f, kOpening = 30;  // seconds between two things that are said; before the first

bool speaks() {
  return UISpeak::instance && UISpeak::instance->object().isActive();
}

bool runs() {
  return WQUIInterface::instance->IsGameRunState();
}

const PlayCommand skip("skip story", [](PlayLine&) {
  do {
    if (!ScriptHand::passUntil([] { return speaks() || runs(); }, kOpening))
      throw std::runtime_error("nobody speaks, and nobody can walk");
    if (ScriptHand::passUntil(speaks, kPause)) UISpeak::instance->OnClickBreak();
  } while (!runs());
});

}  // namespace
