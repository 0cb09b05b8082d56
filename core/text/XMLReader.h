// Reads a record, or a list of records, from an XML file in content.
//
//   auto camera = XMLReader<std::vector<CameraAdjustData>>::ImportXMLDataInPlayingMode("data/CameraAdjust");
//
// Tools make an `XMLReader` with a folder and a file name, and can write there too.
#pragma once

#include <filesystem>
#include <optional>

#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"
#include "engine/storage/XmlRecords.h"

template <class T>
class XMLReader {
 public:
  XMLReader(const std::string& dir, std::string fileName)
      : dir(dir.ends_with('/') ? dir : dir + '/'), fileName(std::move(fileName)) {}

  // None when there is no such file. Throws when the text is no such record.
  static std::optional<T> ImportXMLDataInPlayingMode(std::string path) {
    if (path.ends_with(".xml")) path.resize(path.size() - 4);
    return read(Resources::text(path), path);
  }

  std::optional<T> ImportXMLDataInEditorMode() const { return read(Files::read(file()), file()); }
  void ExportXMLDataInEditorMode(const T& data) const { Files::write(file(), writeXml(data)); }
  void DeleteXMLData() const { Files::remove(file()); }

  std::string dir, fileName;

 private:
  std::string file() const { return dir + fileName; }

  static std::optional<T> read(const std::optional<std::string>& text, const std::string& name) {
    if (!text) return std::nullopt;
    T value;
    readXml(*text, value, name);
    return value;
  }
};
