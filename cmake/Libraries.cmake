# Everything from outside, all of it Debian packages (tools/packages.txt).
find_package(PkgConfig REQUIRED)
find_package(fmt REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)
find_package(nlohmann_json REQUIRED)
pkg_check_modules(PACKAGED REQUIRED IMPORTED_TARGET
  sdl2 SDL2_mixer SDL2_ttf glesv2 egl bullet pugixml sqlite3 libcurl imgui libpng libjpeg)

add_library(libraries INTERFACE)
target_link_libraries(libraries INTERFACE PkgConfig::PACKAGED fmt::fmt nlohmann_json::nlohmann_json)
target_compile_definitions(libraries INTERFACE GLM_FORCE_XYZW_ONLY GLM_ENABLE_EXPERIMENTAL)
