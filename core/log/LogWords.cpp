// A word of play scripts that closes the log of testers, whose lines take memory: close log
#include "core/log/OstrunLog.h"
#include "engine/play/PlayWords.h"

namespace {

const PlayCommand close("close log", [](PlayLine&) { OstrunLog::Close(); });

}  // namespace
