// The graphics driver keeps a few bytes for good, which count as leaked once it is no longer loaded. So tests that draw
// keep it, after they have started to.
#pragma once

void keepGraphicsDriver();
