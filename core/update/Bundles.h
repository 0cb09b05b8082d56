// Templates from a server, kept on the device by address and version.
//
//   if (!Bundles::has(address, 2)) Bundles::keep(address, 2, download->body);
//   Asset<Template> fish = Bundles::open(address, 2);
#pragma once

#include "engine/scene/Template.h"

namespace Bundles {

bool has(const std::string& address, int version);
// These two throw when it is missing, or no template.
// `keep` replaces the version before.
void keep(const std::string& address, int version, const std::string& bytes);
Asset<Template> open(const std::string& address, int version);

}  // namespace Bundles
