/*
 * Puts a random data table in place of the current one while the game runs, with some rows
 * missing, and has it reloaded. Each time it starts from the packaged text, so losses do not add
 * up.
 */
#include "app/players/NewTables.h"

#include "core/tables/FileUtil.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"

namespace {

constexpr const char* kExtension = ".xml";

std::vector<std::string> allTables() {
  std::vector<std::string> names = Files::list(Resources::ownFolder() / "data");
  std::erase_if(names, [](const std::string& name) { return !name.ends_with(kExtension); });
  for (std::string& name : names) name.erase(name.rfind(kExtension));
  return names;
}

// Every row but the first goes, or stays, by chance.
std::string withoutSome(const std::string& table) {
  constexpr std::string_view kEndOfRow = "/>";
  std::size_t from = table.find(kEndOfRow) + kEndOfRow.size(), end = table.rfind("</");
  // Without a closing tag there are no rows to choose from. Otherwise the first row is kept, and
  // each later one that ends before the last closing tag stays with a chance of one half.
  if (end == table.npos) return table;  // a single record
  std::string rest = table.substr(0, from);
  for (std::size_t to; (to = table.find(kEndOfRow, from)) < end; from = to + kEndOfRow.size())
    if (Random::range(0, 2)) rest += table.substr(from, to + kEndOfRow.size() - from);
  return rest + table.substr(end);
}

}  // namespace

void NewTables::arrive() {
  std::string table = Lots::oneOf(allTables());
  Files::write(PathConfig::getFilePath(ConfigType::XML, table), withoutSome(*FileUtil::packagedText(table)));
  FileUtil::ReloadConfig(table);
}
