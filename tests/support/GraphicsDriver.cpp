/*
 * Looks through the loaded libraries for a name that ends in _dri.so and opens that one again with
 * RTLD_NODELETE, which keeps it in memory even after dlclose.
 */
#include "tests/support/GraphicsDriver.h"

#include <dlfcn.h>
#include <link.h>

#include <string>

void keepGraphicsDriver() {
  std::string driver;
  auto find = [](dl_phdr_info* library, std::size_t, void* found) {
    if (std::string_view(library->dlpi_name).ends_with("_dri.so"))
      *static_cast<std::string*>(found) = library->dlpi_name;
    return 0;
  };
  dl_iterate_phdr(find, &driver);
  if (!driver.empty()) dlopen(driver.c_str(), RTLD_NOW | RTLD_NODELETE);
}
