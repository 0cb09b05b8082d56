// The kinds of files that an update can bring. Each has a folder of its own.
#pragma once

#include "engine/base/Names.h"

enum class ConfigType { NONE, XML, PREFAB, TEXT, IMAGE };

const Names& names(ConfigType);
