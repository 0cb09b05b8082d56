#include "core/tables/Installation.h"

#include "core/tables/FileUtil.h"
#include "engine/base/Console.h"
#include "engine/storage/Files.h"
#include "engine/storage/XmlRecords.h"

namespace Installation {

const Record File::description = Record::of<File>("File").FIELDS(File, name, type, isLeaving);

namespace {

// The list of files that are being changed. Once it is written, the installation goes on until it is complete.
std::string journal() {
  return PathConfig::PATH_DIR_TEMP() + "installing.xml";
}

void complete() {
  if (!Files::exists(journal())) return;
  std::vector<File> files;
  WTool::OpenSerializedInfo(journal(), files);
  for (const File& file : files) {
    std::string download = PathConfig::getTmpFilePath(file.type, file.name);
    std::string installed = PathConfig::getFilePath(file.type, file.name);
    if (file.isLeaving)
      Files::remove(installed);
    else if (Files::exists(download))
      Files::move(download, installed);
  }
  Files::remove(journal());
}

}  // namespace

void install(const std::vector<File>& files) {
  complete();  // an earlier installation that the device refused
  Files::write(journal(), writeXml(files));
  complete();
}

void finish() {
  try {
    complete();
  } catch (const std::exception& error) {
    Console::error("cannot finish the installation of an update: {}", error.what());
  }
}

}  // namespace Installation
