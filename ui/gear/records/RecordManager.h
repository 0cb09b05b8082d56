// All things of one kind, and the one that the player uses.
//
//   class WingManger final : public RecordManager<WingConfig> {
//    public:
//     static inline Lazy<WingManger> instance;
//     WingManger() : RecordManager("wingAttrs", {"wing_currents_id", Store::Plain, 4000}) {}
//   };
//
// An update of the table changes the records in their place. So a panel that keeps one shows the new prices.
#pragma once

#include <set>
#include <stdexcept>

#include "core/items/IPayData.h"
#include "core/saved/Saved.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

template <class Row>
class RecordManager : public IManager {
 public:
  // Reads the table. What an update leaves out still works for whoever owns it.
  void Initialize() {
    records.load();
    records.findPackagedRows();
  }

  std::vector<std::shared_ptr<IPayData>> IData() const override {
    return {records.rows().begin(), records.rows().end()};
  }
  std::shared_ptr<IPayData> find(int itemID) const override { return records.find(itemID); }
  int ICurrentID() const override { return m_current; }
  void setICurrentID(int itemId) override { m_current = itemId; }

  // The number of each thing on panels. An update can leave some out.
  std::vector<int> pages() const {
    std::set<int> numbers;
    for (const auto& row : shown())
      if constexpr (requires { row->showIndex; })
        numbers.insert(row->showIndex);
      else
        numbers.insert(row->index);
    return {numbers.begin(), numbers.end()};
  }

  std::vector<int> ICurrentIDs() const override { throw std::logic_error(kOnlyOne); }
  void setICurrentIDs(std::vector<int>) override { throw std::logic_error(kOnlyOne); }

 protected:
  RecordManager(std::string table, Saved<int> current)
      : records(std::move(table), &Row::itemID), m_current(std::move(current)) {
    records.parse = [](Row& row) { row.Init(); };
  }

  int count() const { return int(records.rows().size()); }

  // All that is for sale, and what the player owns besides.
  typename ConfigTable<Row>::Rows shown() const {
    auto things = records.rows();
    std::copy_if(records.known().begin() + count(), records.known().end(), std::back_inserter(things),
                 [](const auto& thing) { return thing->isGet(); });
    return things;
  }

  ConfigTable<Row> records;

 private:
  static constexpr const char* kOnlyOne = "the player uses one thing of this kind at a time";

  Saved<int> m_current;  // an item
};
