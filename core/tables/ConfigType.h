// What kind of file an update brings, which decides where it is kept.
#pragma once

#include "engine/base/Names.h"

enum class ConfigType { NONE, XML, PREFAB, TEXT, IMAGE };

const Names& names(ConfigType);
