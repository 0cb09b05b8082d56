/*
 * Looks through the description of a record for fields that hold lists or other records, and pairs
 * each with the record that owns it. The marks attached to the fields decide what is listed and
 * how it may be edited. Records inside are handed out as handles that share ownership with their
 * owner, so a result can outlive the handle it was made from.
 */
#include "leveldata/format/ReflectionUtils.h"

#include "leveldata/format/DataSerializable.h"

namespace {

const DataSerializable& markOf(const Field& field) {
  // Shared by all fields without a mark. It is static because callers get a reference.
  static const DataSerializable none;
  auto mark = std::any_cast<DataSerializable>(&field.mark);
  return mark ? *mark : none;
}

DataSerializableFieldInfo describe(const IDataSerializable& record, const Field& field) {
  const DataSerializable& mark = markOf(field);
  return {
      record, mark.factory, &field, ReflectionUtils::NiceFieldName(field.key), mark.editable, mark.visible};
}

// The record that a field holds; none when the field holds something else. The answer keeps the owner in memory.
IDataSerializable nestedIn(const IDataSerializable& owner, const Field& field) {
  IDataSerializable nested;
  field.edit(owner.record(), [&](void* value) {
    // The new pointer shares the owner's reference count but points at the inner record, which has
    // no count of its own.
    auto share = [&](void* record) { return std::shared_ptr<void>(owner.share(), record); };
    if (field.type->kind == Type::Kind::Record) nested = {*field.type->record, share(value)};
    if (field.type->kind != Type::Kind::Pointer) return;
    if (Held held = field.type->held(value)) nested = {*held.member->record, share(held.record)};
  });
  return nested;
}

// A list counts only when its mark has a factory.
bool isArrayField(const Field& field) {
  return field.type->kind == Type::Kind::List && markOf(field).factory;
}

}  // namespace

IDataSerializable DataSerializableFieldInfo::nested() const {
  return nestedIn(data, *field);
}

std::vector<DataSerializableFieldInfo> ReflectionUtils::GetArrayFields(const IDataSerializable& record) {
  std::vector<DataSerializableFieldInfo> found;
  record.description().each([&](const Field& field) {
    if (isArrayField(field)) return found.push_back(describe(record, field));
    IDataSerializable nested = nestedIn(record, field);
    if (!nested) return;
    // Looks one level deep: a list in a record inside this nested record is not found. The info
    // refers to the nested record, not to the outer one.
    nested.description().each([&](const Field& inner) {
      if (!isArrayField(inner)) return;
      found.push_back(describe(nested, inner));
      found.back().niceFieldName.insert(0, NiceFieldName(field.key) + ".");
    });
  });
  return found;
}

std::vector<DataSerializableFieldInfo> ReflectionUtils::GetNonInlineFields(const IDataSerializable& record) {
  std::vector<DataSerializableFieldInfo> found;
  record.description().each([&](const Field& field) {
    // An empty pointer yields no nested record, so its field is left out.
    if (!markOf(field).inlineEditing && nestedIn(record, field)) found.push_back(describe(record, field));
  });
  return found;
}

const Field* ReflectionUtils::GetField(
    const IDataSerializable& record, std::string_view name, const Type& type) {
  // Types are compared by address, so this needs a single Type object for each type.
  const Field* field = record ? record.description().find(name) : nullptr;
  return field && field->type == &type ? field : nullptr;
}

std::string ReflectionUtils::NiceFieldName(std::string_view name) {
  std::string nice;
  for (char letter : name) {
    if (std::isupper(letter) && !nice.empty()) nice += ' ';
    nice += nice.empty() ? char(std::toupper(letter)) : letter;
  }
  return nice;
}
