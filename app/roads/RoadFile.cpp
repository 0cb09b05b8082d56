/*
 * Holds the text of one road as it stood on disk when last read or written. A caller takes a road
 * object from `read`, changes it and hands it to `save`. That parses the held text once more and
 * compares the two objects to edit the text, so the object to be changed must not be the one
 * compared against.
 */
#include "app/roads/RoadFile.h"

#include "engine/base/Console.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/format/RecordTextEdit.h"
#include "leveldata/scenery/RoadText.h"
#include "leveldata/track/RoadRules.h"
#include "leveldata/track/Segment.h"

namespace {

constexpr const char* kRoadFolder = "Segments";
constexpr const char* kRoadTexts[] = {".xml"};

}  // namespace

std::vector<std::string> RoadFile::all() {
  std::vector<std::string> names;
  for (const std::string& path : Resources::list(kRoadFolder, kRoadTexts))
    names.push_back(std::filesystem::path(path).filename().string());
  return names;
}

RoadFile::RoadFile(const std::string& name) : m_name(name) {
  auto found = Resources::find<Template>(fmt::format("{}/{}", kRoadFolder, name));
  if (!found) throw std::runtime_error("there is no road " + name);
  m_file = std::filesystem::absolute(found->file);
  m_text = found->text();
}

std::shared_ptr<Segment> RoadFile::read() const {
  auto road = RecordText::read(m_text, m_file.string(), SegmentFactory::Instance).as<Segment>();
  road->id = m_name;
  return road;
}

bool RoadFile::save(const std::shared_ptr<Segment>& road) {
  // An optional without a value differs from the held text too, so a file that gives no content
  // also stops the save.
  if (Files::read(m_file) != m_text)
    throw std::runtime_error(m_name + " was changed by another program; open it again");
  std::string edited = RecordTextEdit::apply(m_text, read(), road, SegmentFactory::Instance);
  if (edited == m_text) return false;
  // Parsing before the write means that an unreadable result throws while file and `m_text` are
  // still the old ones.
  auto built = RoadText::read(edited, m_file.string()).as<Segment>();  // as the next build will
  Files::write(m_file, edited);
  m_text = std::move(edited);
  for (const RoadFault& fault : faultsOf(*built)) Console::warning("{} is saved, but {}", m_name, fault.text);
  return true;
}
