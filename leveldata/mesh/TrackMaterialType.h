// The looks that a road may have. Level data stores them by name.
#pragma once

class Names;

enum class TrackMaterialType { Snow, Water, River, shibancaodi, tiegui };
const Names& names(TrackMaterialType);
