// Memory for the trees of the serializer. At the end of each call the pool takes all of it back for the next call, so
// later calls need no new memory.
#pragma once

#include "leveldata/format/DataObject.h"

// The index is the number of objects in use and never passes the size of the vector. The vector
// holds pointers, so a reference from `GetNew` stays valid when later calls make the vector grow.
class DataObjectPool {
 public:
  explicit DataObjectPool(std::size_t startingSize);
  DataObject& GetNew();
  void ReturnAllAllocatedObjects();
  void Clear();
  std::size_t AllocatedCount() const { return m_allocated.size(); }

 private:
  std::vector<std::unique_ptr<DataObject>> m_allocated;
  std::size_t m_index = 0;
};

// Lends arrays in the same way, but a return only resets the index. Growth of the outer vector
// moves the inner ones without moving their elements, so spans already lent stay valid.
template <class T>
class GenericDataSerializerArrayPool {
 public:
  GenericDataSerializerArrayPool() = default;
  GenericDataSerializerArrayPool(std::size_t startingSize, std::size_t arraySize)
      : m_allocated(startingSize, std::vector<T>(arraySize)) {}

  // The array still has old values.
  std::span<T> GetNew(std::size_t size) {
    if (m_index == m_allocated.size()) m_allocated.emplace_back(size);
    std::vector<T>& array = m_allocated[m_index++];
    // Arrays grow but never shrink: one of five elements lent for two keeps five and shows two;
    // lent for seven, it grows to seven.
    if (array.size() < size) array.resize(size);
    return {array.data(), size};
  }
  void ReturnAllAllocatedObjects() { m_index = 0; }
  void Clear() { m_allocated.clear(), m_index = 0; }
  std::size_t AllocatedCount() const { return m_allocated.size(); }

 private:
  std::vector<std::vector<T>> m_allocated;
  std::size_t m_index = 0;
};

class DataSerializerPool {
 public:
  static DataObject& GetDataObject() { return pools().dataObjectPool.GetNew(); }
  template <class T>
  static std::span<T> GetArray(std::size_t size) {
    // The null pointer is never read. Its type alone chooses the overload of `arraysOf`.
    return pools().arraysOf(size, static_cast<T*>(nullptr)).GetNew(size);
  }

  static void ReturnAllAllocatedObjects();
  static void EmptyAllPools();
  static void LogStats();

 private:
  template <class T>
  using Arrays = GenericDataSerializerArrayPool<T>;

  struct Pools {
    DataObjectPool dataObjectPool{1024};
    // Most arrays have three or four elements: they are vectors, rotations and colours.
    Arrays<float> float2Pool{256, 2}, float3Pool{2048, 3}, float4Pool{1024, 4}, otherFloats;
    Arrays<int> int4Pool{128, 4}, otherInts;
    Arrays<std::string_view> texts;
    Arrays<const DataObject*> objects;

    // Size 3 goes to `float3Pool`, size 7 to `otherFloats`. With a pool for each common size, its
    // arrays already fit.
    Arrays<float>& arraysOf(std::size_t size, float*) {
      return size == 3 ? float3Pool : size == 4 ? float4Pool : size == 2 ? float2Pool : otherFloats;
    }
    Arrays<int>& arraysOf(std::size_t size, int*) { return size == 4 ? int4Pool : otherInts; }
    Arrays<std::string_view>& arraysOf(std::size_t, std::string_view*) { return texts; }
    Arrays<const DataObject*>& arraysOf(std::size_t, const DataObject**) { return objects; }

    // A new pool must be added here too, or its memory is neither taken back nor emptied.
    template <class Visit>
    void each(Visit&& visit) {
      visit(dataObjectPool), visit(float2Pool), visit(float3Pool), visit(float4Pool), visit(otherFloats);
      visit(int4Pool), visit(otherInts), visit(texts), visit(objects);
    }
  };
  static Pools& pools();
};
