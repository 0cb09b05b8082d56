// A word of play scripts that leaves out the dialogue with which a level begins, if there is one: skip story
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "ui/hud/speak/UISpeak.h"

namespace {

const PlayCommand skip("skip story", [](PlayLine&) {
  constexpr float kPatience = 0.3f;
  auto speaks = [] { return UISpeak::instance && UISpeak::instance->object().isActive(); };
  if (ScriptHand::passUntil(speaks, kPatience)) UISpeak::instance->OnClickBreak();
});

}  // namespace
