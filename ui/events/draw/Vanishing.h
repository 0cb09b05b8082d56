// A prize that gives way to another one fades out first.
//
//   co_await vanish(m_prize);
#pragma once

#include "engine/base/Routine.h"
#include "engine/ui/Image.h"

Routine vanish(Ref<Image> picture);
