// The graphics driver never frees a few bytes. They count as a leak when the driver is unloaded. So tests that draw keep the
// driver loaded: they call this after they have started the graphics.
#pragma once

void keepGraphicsDriver();
