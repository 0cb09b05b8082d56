// Turns the text of a road into the file that the game reads, and any such file back into text:
//
//   level-compiler Road_1_1.xml Road_1_1.bytes
//   level-compiler Road_1_1.bytes Road_1_1.xml     or without a second name, to look at it
//
// When it cannot read a file, it writes nothing.
#include <cstdio>

#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/scenery/RoadText.h"
#include "leveldata/track/Segment.h"

namespace fs = std::filesystem;

namespace {

std::string compile(const std::string& text, const std::string& name) {
  std::string bytes = DataSerializer::Serialize(RoadText::read(text, name), &SegmentFactory::Instance);
  if (bytes.empty()) throw std::runtime_error(name + ": too many different texts for one file");
  return bytes;
}

std::string decompile(const std::string& bytes, const std::string& name) try {
  IDataSerializable segment = DataSerializer::Deserialize(bytes, SegmentFactory::Instance);
  if (!segment) throw std::runtime_error("written by a newer program, or no level data at all");
  return RecordText::write(segment, SegmentFactory::Instance);
} catch (const std::exception& error) {
  throw std::runtime_error(name + ": " + error.what());
}

void convert(const std::string& from, const char* to) {
  auto content = Files::read(fs::absolute(from));
  if (!content) throw std::runtime_error(from + ": cannot be read");
  bool isText = fs::path(from).extension() == ".xml";
  std::string result = isText ? compile(*content, from) : decompile(*content, from);
  if (to)
    Files::write(fs::absolute(to), result);
  else if (std::fwrite(result.data(), 1, result.size(), stdout) != result.size() || std::fflush(stdout))
    throw std::runtime_error("the text cannot be written");
}

}  // namespace

int main(int count, char** words) {
  if (count != 2 && count != 3) {
    std::fputs(
        "level-compiler FROM [TO]    .xml into what the game reads, anything else into text\n", stderr);
    return 2;
  }
  try {
    Resources::addFolder(Resources::ownFolder());  // for the sets of scenery
    convert(words[1], count == 3 ? words[2] : nullptr);
    return 0;
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
  }
}
