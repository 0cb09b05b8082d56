// Everything that is sold as a thing with a record of its own. A purchase that was paid while the game was closed finds here what
// it was for.
#pragma once

#include <memory>

struct IPayData;

namespace Catalogue {

std::shared_ptr<IPayData> find(int itemID);  // none for plain items, such as coins

}  // namespace Catalogue
