// Damaged level data must end in an error, and what reads must write and read back the same.
//
//   cmake --preset fuzz && ninja -C build/fuzz fuzz-level-data
//   build/fuzz/tools/fuzz/fuzz-level-data -max_total_time=600 -close_fd_mask=3 FOLDER
//
// FOLDER keeps what it has learned. What breaks becomes a case of the unit tests.
#include "leveldata/format/DataObject.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/records/ObstacleGroupData.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto& factory = DefaultDataSerializableFactory<ObstacleGroupData>::Instance;
  IDataSerializable record;
  try {
    record = DataSerializer::Deserialize({data, size}, factory);
    DataObject::FromBytes({data, size});
  } catch (const std::runtime_error&) {
  }
  DataSerializerPool::ReturnAllAllocatedObjects();
  if (!record) return 0;
  std::string bytes = DataSerializer::Serialize(record, &factory);
  if (bytes.empty()) return 0;  // more texts than the format holds
  if (DataSerializer::Serialize(DataSerializer::Deserialize(bytes, factory), &factory) != bytes) std::abort();
  return 0;
}
