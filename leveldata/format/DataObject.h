// One node of level data as the binary format stores it: a type number and a list of keyed values.
//
//   DataObject object;
//   object.SetInt("lives", 3);
//   std::string bytes = DataObject::ToBytes(object);
//
// The serializer turns a record into a tree of such nodes and the tree into bytes. It reads records directly from the
// bytes. A tree exists for one call of the serializer only, so it owns nothing: its texts belong to the record or to the
// bytes, its nested objects and arrays to the pools.
#pragma once

#include <bitset>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

enum class DataType {
  Int = 0,
  Float = 1,
  String = 2,
  Object = 3,
  IntArray = 4,
  FloatArray = 5,
  StringArray = 6,
  ObjectArray = 7,

  // These are written in bytes but never stored in a node.
  Int_Zero = 100,
  Int_One = 101,
  Int_MinusOne = 102,
  Null = 998,
  EndOfObject = 999,
};

class DataObject;

struct DataValue {
  using Reference = std::variant<
      std::monostate, std::string_view, const DataObject*, std::span<const int>, std::span<const float>,
      std::span<const std::string_view>, std::span<const DataObject* const>>;

  DataValue(std::string_view key, float value) : key(key), type(DataType::Float), fValue(value) {}
  DataValue(std::string_view key, int value) : key(key), type(DataType::Int), iValue(value) {}
  DataValue(std::string_view key, DataType type, Reference value) : key(key), type(type), oValue(value) {}

  std::string_view key;
  DataType type;
  float fValue = 0;
  int iValue = 0;
  Reference oValue;  // a value of any other type; an empty one is not written
};

class DataObject {
 public:
  // The newest version that this program reads, and the one that it writes.
  static constexpr int VERSION = 4097;
  static constexpr int VERSION_USE_SHORT_DATA_TYPE = 4097;
  static constexpr int VERSION_USE_STRING_TABLE = 4097;

  int type = 0;

  const std::vector<DataValue>& data() const { return m_data; }
  const DataValue* FindValue(std::string_view key) const;  // the first value with that key, or none
  // A second value with the same key is logged and kept too.
  void AddValue(const DataValue& value);
  void Clear();

  // A missing value, or one of another type, gives `otherwise`.
  int GetInt(std::string_view key, int otherwise) const;
  float GetFloat(std::string_view key, float otherwise) const;
  std::string_view GetString(std::string_view key, std::string_view otherwise) const;
  const DataObject* GetDataObject(std::string_view key, const DataObject* otherwise) const;
  std::span<const int> GetIntArray(std::string_view key, std::span<const int> otherwise) const;
  std::span<const float> GetFloatArray(std::string_view key, std::span<const float> otherwise) const;
  using Texts = std::span<const std::string_view>;
  Texts GetStringArray(std::string_view key, Texts otherwise) const;
  using Objects = std::span<const DataObject* const>;
  Objects GetDataObjectArray(std::string_view key, Objects otherwise) const;

  void SetInt(std::string_view key, int value) { AddValue({key, value}); }
  void SetFloat(std::string_view key, float value) { AddValue({key, value}); }
  void SetString(std::string_view key, std::string_view text) { AddValue({key, DataType::String, text}); }
  void SetDataObject(std::string_view key, const DataObject* object) {
    AddValue({key, DataType::Object, object});
  }
  void SetIntArray(std::string_view key, std::span<const int> array) {
    AddValue({key, DataType::IntArray, array});
  }
  void SetFloatArray(std::string_view key, std::span<const float> array) {
    AddValue({key, DataType::FloatArray, array});
  }
  void SetStringArray(std::string_view key, Texts array) { AddValue({key, DataType::StringArray, array}); }
  void SetDataObjectArray(std::string_view key, Objects array) {
    AddValue({key, DataType::ObjectArray, array});
  }

  // Answers none when the version is too new. Throws when the bytes are damaged.
  static const DataObject* FromBytes(std::string_view bytes);
  // Answers an empty text, and logs it, when the tree has more texts than the format can store.
  static std::string ToBytes(const DataObject& object);

 private:
  static std::size_t bitOf(std::string_view key);
  template <class T>
  T get(std::string_view key, DataType type, T otherwise) const;

  std::vector<DataValue> m_data;
  std::bitset<256> m_keys;  // by a hash of the key: a bit that is not set means that there is no such key
  bool m_hasDuplicates = false;
  // Where the next search starts: most callers ask for the keys in their stored order.
  mutable std::size_t m_next = 0;
};
