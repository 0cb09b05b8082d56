/*
 * Times loading a table of 2000 rows from a file, once for each of the two ways to write it. The
 * rows are written through `FileUtil` into a fresh folder and read again and again by the same
 * `ConfigTable`.
 */
#include "core/tables/ConfigTable.h"

#include <benchmark/benchmark.h>

#include <fstream>

#include "engine/storage/Files.h"
#include "engine/storage/FreshFolder.h"

namespace {

struct ShopRow {
  int id = 0;
  std::string name = "灯笼", sprite = "icon_lantern", text = "Shows the way to whoever comes after you";
  int price = 120, quality = 3;
  std::string levels = "100_250_600_1200_2500";
  bool isShown = true;
  static const Record description;
};
const Record ShopRow::description =
    Record::of<ShopRow>("ShopRow")
        .field("id", &ShopRow::id)
        .field("name", &ShopRow::name)
        .field("sprite", &ShopRow::sprite)
        .field("text", &ShopRow::text)
        .field("price", &ShopRow::price)
        .field("quality", &ShopRow::quality)
        .field("levels", &ShopRow::levels)
        .field("isShown", &ShopRow::isShown);

// Reads a table that an update has installed, as plain text or in the scrambled container.
void tableOf2000Rows(benchmark::State& state) {
  // The folder has to outlive the loop, since each `load` reads from it.
  FreshFolder player;
  Files::useFolder(player.path());
  std::vector<ShopRow> rows(2000);
  // The table is keyed by `id`, so the rows get distinct ones, from 0 to 1999.
  for (std::size_t i = 0; i < rows.size(); ++i) rows[i].id = int(i);
  FileUtil::writeConfigToFile("shop", rows, state.range(0));
  ConfigTable<ShopRow> table("shop", &ShopRow::id);
  for (auto _ : state) table.load();
  // Checked after many loads: too few rows mean a failed read, and more than 2000 would mean that
  // a load adds to the old rows.
  if (table.rows().size() != rows.size()) state.SkipWithError("the table was not read");
}
BENCHMARK(tableOf2000Rows)->ArgName("scrambled")->Arg(false)->Arg(true)->Unit(benchmark::kMillisecond);

}  // namespace
