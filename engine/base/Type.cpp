/*
 * Turns values into texts and back and compares them, led by the `Type` that describes each value.
 * `parseValue` and `printValue` choose by kind: single values go to the number and name helpers,
 * vectors and colours are handled as a run of floats, and lists call back into the same functions
 * for their elements. Parsing writes to the target only after the whole text has been read.
 * `equalValues` and `equalFields` call each other to descend through records, pointers and lists.
 */
#include "engine/base/Type.h"

#include "engine/base/Numbers.h"
#include "engine/base/Record.h"
#include "engine/base/Recycled.h"

namespace {

using Kind = Type::Kind;

// Relies on such types being nothing but floats side by side. The span is empty for kinds whose
// `floatCount` is 0.
std::span<float> floatsOf(const Type& type, void* value) {
  return {static_cast<float*>(value), std::size_t(floatCount(type))};
}

template <class T>
bool store(std::optional<T> parsed, void* value) {
  if (parsed) *static_cast<T*>(value) = *parsed;
  return parsed.has_value();
}

// Separators in a row count as one, so "1, 2" gives "1" and "2". The words point into `text`,
// which has to outlive them.
RecycledList<std::string_view> words(std::string_view text) {
  constexpr std::string_view kSeparators = " \t\r\n,";
  RecycledList<std::string_view> found;
  for (std::size_t at = text.find_first_not_of(kSeparators); at != std::string_view::npos;) {
    std::size_t end = std::min(text.find_first_of(kSeparators, at), text.size());
    found.push_back(text.substr(at, end - at));
    at = text.find_first_not_of(kSeparators, end);
  }
  return found;
}

bool parseFloats(std::string_view text, std::span<float> floats) {
  RecycledList<std::string_view> parts = words(text);
  // Besides rejecting a wrong number of words, this keeps the loop within `parsed`, as no kind has
  // more than four floats.
  if (parts.size() != floats.size()) return false;
  float parsed[4];
  for (std::size_t i = 0; i < parts.size(); ++i)
    if (!store(parseFloat(parts[i]), &parsed[i])) return false;
  // Copied only now, so that "1 2 x" does not leave a half-written vector.
  std::copy_n(parsed, floats.size(), floats.begin());
  return true;
}

std::string printFloats(std::span<const float> floats) {
  std::string text;
  for (float value : floats) text.append(text.empty() ? "" : " ").append(toText(value));
  return text;
}

// "#rrggbb" or "#rrggbbaa".
bool parseHexColour(std::string_view text, Rgba8& colour) {
  if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return false;
  // Without its own digits, alpha stays at 255, which is opaque.
  std::uint8_t channels[4] = {0, 0, 0, 255};
  for (std::size_t i = 0; i + 1 < text.size(); ++i) {
    int digit =
        std::isdigit(text[i + 1]) ? text[i + 1] - '0'
        : std::isxdigit(text[i + 1])
            ? (text[i + 1] | 0x20) - 'a' + 10
            : -1;
    if (digit < 0) return false;
    std::uint8_t& channel = channels[i / 2];
    // The first digit of a pair fills the upper four bits and the second the lower ones: "80"
    // gives 0x80 and then 0x80 | 0.
    channel = i % 2 ? channel | digit : digit << 4;
  }
  colour = {channels[0], channels[1], channels[2], channels[3]};
  return true;
}

bool parseColour(std::string_view text, Rgba& colour) {
  Rgba8 bytes;
  // Text that is no hex colour must be four numbers, such as "1 0.5 0 1".
  if (!parseHexColour(trimmed(text), bytes)) return parseFloats(text, floatsOf(typeOf<Rgba>(), &colour));
  colour = Rgba::from8(bytes);
  return true;
}

// Three numbers are angles, four are the stored form of a rotation.
bool parseDegrees(std::string_view text, Quat& rotation) {
  Vec3 degrees;
  if (!parseFloats(text, floatsOf(typeOf<Vec3>(), &degrees))) return false;
  rotation = Quat::fromEuler(degrees);
  return true;
}

// Leaves out an alpha of 255, which `parseHexColour` fills in again.
std::string printColour(Rgba8 c) {
  std::string text = fmt::format("#{:02x}{:02x}{:02x}", c.r, c.g, c.b);
  return c.a == 255 ? text : text + fmt::format("{:02x}", c.a);
}

bool parseList(const Type& type, std::string_view text, void* list) {
  RecycledList<std::string_view> parts = words(text);
  // Elements are read into a list of their own, so the target stays untouched when one of them
  // fails. An empty text gives an empty list.
  AnyValue parsed = type.make();
  type.resize(parsed.get(), parts.size());
  for (std::size_t i = 0; i < parts.size(); ++i)
    if (!parseValue(*type.element, parts[i], type.at(parsed.get(), i))) return false;
  type.assign(list, parsed.get());
  return true;
}

// Only lists of such kinds have a text form.
bool isOneWord(Kind kind) {
  // Depends on the order of `Kind`, where the single numbers and `Bool` come first. Texts are left
  // out because they may contain the separators that `words` splits at.
  return kind <= Kind::Double || kind == Kind::Enumeration;
}

}  // namespace

int floatCount(const Type& type) {
  switch (type.kind) {
    case Kind::Float:
      return 1;
    case Kind::Vec2:
      return 2;
    case Kind::Vec3:
      return 3;
    case Kind::Vec4:
    case Kind::Quat:
    case Kind::Rgba:
    case Kind::Rect:
      return 4;
    // `Double` and `Rgba8` end up here too, as they are not made of floats.
    default:
      return 0;
  }
}

bool hasTextForm(const Type& type) {
  if (type.kind == Kind::List) return isOneWord(type.element->kind);
  // Depends on the order of `Kind` as well: a kind placed before `Record` is taken to have a text
  // form.
  return type.kind < Kind::Record;
}

bool parseValue(const Type& type, std::string_view text, void* value) {
  switch (type.kind) {
    case Kind::Bool:
      return store(parseBool(text), value);
    case Kind::Int:
      return store(parseInt(text), value);
    case Kind::Long:
      return store(parseLong(text), value);
    case Kind::Float:
      return store(parseFloat(text), value);
    case Kind::Double:
      return store(parseDouble(text), value);
    case Kind::Text:
      *static_cast<std::string*>(value) = text;
      return true;
    case Kind::Enumeration: {
      // Names are trimmed before they are looked up, whereas a `Text` value keeps its spaces.
      auto number = type.names().read(trimmed(text));
      if (number) type.setNumber(value, *number);
      return number.has_value();
    }
    case Kind::Rgba:
      return parseColour(text, *static_cast<Rgba*>(value));
    case Kind::Rgba8:
      return parseHexColour(trimmed(text), *static_cast<Rgba8*>(value));
    case Kind::List:
      return hasTextForm(type) && parseList(type, text, value);
    default: {
      std::span<float> floats = floatsOf(type, value);
      // Kinds with no floats, such as records and references, have no text to parse.
      if (floats.empty()) return false;
      // Three numbers succeed here. Four fail on their count and are read as the stored form by
      // the last line.
      if (type.kind == Kind::Quat && parseDegrees(text, *static_cast<Quat*>(value))) return true;
      // scale="2" is the same along every axis.
      if (type.kind != Kind::Quat && parseFloats(text, floats.first(1))) {
        std::ranges::fill(floats, floats[0]);
        return true;
      }
      return parseFloats(text, floats);
    }
  }
}

std::string printValue(const Type& type, const void* value) {
  switch (type.kind) {
    case Kind::Bool:
      return toText(*static_cast<const bool*>(value));
    case Kind::Int:
      return toText(*static_cast<const int*>(value));
    case Kind::Long:
      return toText(*static_cast<const std::int64_t*>(value));
    case Kind::Float:
      return toText(*static_cast<const float*>(value));
    case Kind::Double:
      return toText(*static_cast<const double*>(value));
    case Kind::Text:
      return *static_cast<const std::string*>(value);
    case Kind::Enumeration:
      return type.names().write(type.number(value));
    case Kind::Rgba: {
      const Rgba& colour = *static_cast<const Rgba*>(value);
      // Hex is used only if the bytes give back exactly the same floats; otherwise the four floats
      // are written, so that nothing is lost to rounding.
      bool exact = Rgba::from8(colour.to8()) == colour;
      return exact ? printColour(colour.to8()) : printFloats(floatsOf(type, const_cast<Rgba*>(&colour)));
    }
    case Kind::Rgba8:
      return printColour(*static_cast<const Rgba8*>(value));
    case Kind::List: {
      std::string text;
      void* list = const_cast<void*>(value);
      // A list whose elements have no one-word form prints as an empty text.
      for (std::size_t i = 0; hasTextForm(type) && i < type.count(value); ++i)
        text.append(i ? " " : "").append(printValue(*type.element, type.at(list, i)));
      return text;
    }
    default:
      // A rotation is printed as its four stored numbers, which `parseValue` does not mistake for
      // angles.
      return printFloats(floatsOf(type, const_cast<void*>(value)));
  }
}

// Looks for a field that differs and turns the answer round, so a record without fields equals any
// other of its kind.
bool equalFields(const Record& record, const void* a, const void* b) {
  return !record.any([&](const Field& field) {
    bool same = true;
    field.view(a, [&](const void* one) {
      field.view(b, [&](const void* other) { same = equalValues(*field.type, one, other); });
    });
    return !same;
  });
}

bool equalValues(const Type& type, const void* a, const void* b) {
  if (type.equal) return type.equal(a, b);
  if (type.kind == Kind::Pointer) {
    // Compares what the pointers lead to, not where: two separate records of the same class with
    // equal fields are equal. Two empty pointers are equal, an empty and a full one are not.
    // `held` throws if a class is missing from its family.
    Held one = type.held(a), other = type.held(b);
    return one.member == other.member && (!one || equalFields(*one.member->record, one.record, other.record));
  }
  if (type.kind == Kind::List) {
    if (type.count(a) != type.count(b)) return false;
    for (std::size_t i = 0; i < type.count(a); ++i)
      if (!equalValues(*type.element, type.at(const_cast<void*>(a), i), type.at(const_cast<void*>(b), i)))
        return false;
    return true;
  }
  // A kind that gets this far needs its `record` set, as it is used without a test.
  return equalFields(*type.record, a, b);
}
