// Sounds as files of the kind "IMA ADPCM", which any player knows: four bits for each sample, a quarter of what the samples
// take. Reading one costs hardly more than copying it, so a tune of a minute can begin at once.
#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace WaveFile {

std::string encode(const std::vector<std::int16_t>& samples, int rate);
std::vector<std::int16_t> decode(std::string_view file);  // throws when it is none

// Only for files that `encode` has made, without reading all of it.
std::size_t sizeOf(const std::filesystem::path& file);  // number of samples

}  // namespace WaveFile
