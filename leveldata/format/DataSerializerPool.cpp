/*
 * Lends out objects and arrays by moving an index: entries below it are in use, entries from it on
 * wait for reuse. The static functions run one step on each pool through `each`. After a return or
 * an emptying, nothing that was lent before may be used.
 */
#include "leveldata/format/DataSerializerPool.h"

#include "engine/base/Console.h"

DataObjectPool::DataObjectPool(std::size_t startingSize) {
  while (m_allocated.size() < startingSize) m_allocated.push_back(std::make_unique<DataObject>());
}

DataObject& DataObjectPool::GetNew() {
  if (m_index == m_allocated.size()) m_allocated.push_back(std::make_unique<DataObject>());
  return *m_allocated[m_index++];
}

// Clears just the objects in use, so `GetNew` hands out cleared ones.
void DataObjectPool::ReturnAllAllocatedObjects() {
  while (m_index > 0) m_allocated[--m_index]->Clear();
}

void DataObjectPool::Clear() {
  m_allocated.clear();
  // With the old index, `GetNew` would reach past the end of the empty vector.
  m_index = 0;
}

DataSerializerPool::Pools& DataSerializerPool::pools() {
  // Made at the first use, with all the starting sizes.
  static Pools pools;
  return pools;
}

void DataSerializerPool::ReturnAllAllocatedObjects() {
  pools().each([](auto& pool) { pool.ReturnAllAllocatedObjects(); });
}

void DataSerializerPool::EmptyAllPools() {
  pools().each([](auto& pool) { pool.Clear(); });
}

void DataSerializerPool::LogStats() {
  Console::information("Allocated DataObject: {}", pools().dataObjectPool.AllocatedCount());
  Console::information("Allocated float[2]: {}", pools().float2Pool.AllocatedCount());
  Console::information("Allocated float[3]: {}", pools().float3Pool.AllocatedCount());
  Console::information("Allocated float[4]: {}", pools().float4Pool.AllocatedCount());
  Console::information("Allocated int[4]: {}", pools().int4Pool.AllocatedCount());
}
