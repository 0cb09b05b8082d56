// The types of roads, each with its own look. Level data stores them by name.
#pragma once

class Names;

enum class TrackMaterialType { Snow, Water, River, shibancaodi, tiegui };
const Names& names(TrackMaterialType);
