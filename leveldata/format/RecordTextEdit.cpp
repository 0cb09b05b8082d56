/*
 * Carries the changes between two states of a record into its XML text and leaves the rest of the
 * text, with its layout and comments, as it is. `Editing` walks both states beside the parsed text
 * and collects replacements by position; only `result` applies them. New parts are printed by
 * `elementText`, which leaves out default values. `apply` then reads the edited text back and
 * compares it with the wanted state. `parse` and `print` handle a single value with the same forms
 * of text.
 */
#include "leveldata/format/RecordTextEdit.h"

#include <set>

#include "engine/base/Numbers.h"
#include "engine/storage/Xml.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/RecordMatch.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/format/XmlText.h"

namespace {

using Kind = Type::Kind;

constexpr const char *kStep = "  ", *kKindAttribute = "kind";

bool hasClasses(const Type& type) {
  // With a single class the type alone says what to create, so no class name is written.
  return type.kind == Kind::Pointer && type.family().members().size() > 1;
}

// A new record of the same class.
AnyValue freshOf(const Type& type, const Held& held) {
  AnyValue fresh = type.make();
  held.member->create(fresh.get());
  return fresh;
}

std::string escaped(std::string_view text) {
  std::string safe;
  for (char letter : text) {
    switch (letter) {
      case '&':
        safe += "&amp;";
        break;
      case '<':
        safe += "&lt;";
        break;
      case '"':
        safe += "&quot;";
        break;
      // XML readers turn a bare line break in an attribute into a blank, so it is written as a
      // character reference.
      case '\n':
        safe += "&#10;";
        break;
      default:
        safe += letter;
    }
  }
  return safe;
}

// Degrees are easier to read, if they give exactly this rotation.
std::string printRotation(const Quat& rotation) {
  Vec3 degrees = rotation.euler();
  for (int i = 0; i < 3; ++i) {
    // Removes small errors of the conversion: 89.99998 becomes 90. The next line turns 350 into
    // -10.
    degrees[i] = std::round(degrees[i] * 1000) / 1000;
    if (degrees[i] > 180) degrees[i] -= 360;
    degrees[i] += 0.0f;  // so that there is no -0
  }
  // Rounding may have changed the rotation, so it is computed back and compared exactly. If it
  // differs, the four stored numbers are printed and nothing is lost.
  bool isExact = Quat::fromEuler(degrees) == rotation;
  return isExact ? printValue(typeOf<Vec3>(), &degrees) : printValue(typeOf<Quat>(), &rotation);
}

std::string printPlain(const Type& type, const void* value) {
  if (type.kind == Kind::Quat) return printRotation(*static_cast<const Quat*>(value));
  if (type.kind == Kind::Vec3) {
    Vec3 v = *static_cast<const Vec3*>(value);
    // Equal parts are written once: 2, 2, 2 becomes "2". Three zeros keep the long form.
    if (v.x == v.y && v.y == v.z && v.x != 0) return printValue(typeOf<float>(), &v.x);
  }
  return printValue(type, value);
}

// None for a value that needs an element.
std::optional<std::string> attributeText(const Type& type, const void* value) {
  if (hasTextForm(type)) return printPlain(type, value);
  if (hasClasses(type)) {
    Held held = type.held(value);
    if (!held) return {};
    AnyValue fresh = freshOf(type, held);
    // A record with only default values needs no element: the name of its class is enough as the
    // attribute.
    bool isFresh = equalFields(*held.member->record, held.record, type.held(fresh.get()).record);
    return isFresh ? std::optional(held.member->name) : std::nullopt;
  }
  if (type.kind != Kind::List || !hasTextForm(*type.element)) return {};
  std::string joined;
  for (std::size_t i = 0; i < type.count(value); ++i) {
    std::string one = printPlain(*type.element, type.at(const_cast<void*>(value), i));
    // Elements are joined as "1; 2; 3". An empty one, or one that contains a semicolon, could not
    // be split off again, so such a list needs an element.
    if (one.empty() || one.find(';') != one.npos) return {};
    joined.append(joined.empty() ? "" : "; ").append(one);
  }
  return joined;
}

// --- new elements

// `line` is a line break with the blanks before this element, or empty when all stands in one line.
std::string elementText(const std::string& name, const Type& type, const void* value,
                        const std::string& line);

std::string recordText(const std::string& name, const std::string& attributes, const Record& record,
                       const void* value, const void* fresh, const std::string& line) {
  // Fields come in mixed order, but attributes must stand before the children, so the two are
  // collected apart.
  std::string tag = "<" + name + attributes, content;
  std::string inner = line.empty() ? "" : line + kStep;
  record.each([&](const Field& field) {
    if (!field.isStored(value)) return;
    field.view(value, [&](const void* now) {
      field.view(fresh, [&](const void* usual) {
        if (equalValues(*field.type, now, usual)) return;
        if (auto text = attributeText(*field.type, now))
          tag.append(fmt::format(" {}=\"{}\"", field.key, escaped(*text)));
        else
          content.append(inner).append(elementText(field.key, *field.type, now, inner));
      });
    });
  });
  // Without children the tag closes itself. Otherwise `line` puts the end tag below the start tag.
  return content.empty() ? tag + "/>" : fmt::format("{}>{}{}</{}>", tag, content, line, name);
}

std::string elementText(const std::string& name, const Type& type, const void* value,
                        const std::string& line) {
  if (type.kind == Kind::Record) {
    AnyValue fresh = type.make();
    return recordText(name, "", *type.record, value, fresh.get(), line);
  }
  if (type.kind == Kind::Pointer) {
    Held held = type.held(value);
    // A null pointer has no element at all.
    if (!held) return "";
    AnyValue fresh = freshOf(type, held);
    std::string attributes =
        hasClasses(type) ? fmt::format(" {}=\"{}\"", kKindAttribute, held.member->name) : "";
    return recordText(
        name, attributes, *held.member->record, held.record, type.held(fresh.get()).record, line);
  }
  // A plain value inside an element, as for the texts of a list that cannot be joined in an
  // attribute.
  if (type.kind != Kind::List) return fmt::format("<{0}>{1}</{0}>", name, escaped(printPlain(type, value)));
  std::string content, inner = line.empty() ? "" : line + kStep;
  for (std::size_t i = 0; i < type.count(value); ++i)
    content.append(inner).append(
        elementText(elementName(*type.element), *type.element, type.at(const_cast<void*>(value), i), inner));
  return fmt::format("<{0}>{1}{2}</{0}>", name, content, line);
}

// --- changes of the text

class Editing {
 public:
  // Keeps a reference, so the text must outlive this object. All positions refer to the text
  // before any change.
  explicit Editing(const std::string& text) : m_text(text) {}

  void changeRecord(const XmlText& element, const Record& record, const void* before, const void* after,
                    const void* fresh) {
    Additions added;
    record.each([&](const Field& field) {
      field.view(before, [&](const void* old) {
        field.view(after, [&](const void* now) {
          // A field that starts or stops counting is a change even if its value is the same.
          bool had = field.isStored(before), has = field.isStored(after);
          if (had == has && equalValues(*field.type, old, now)) return;
          field.view(fresh, [&](const void* usual) {
            // A field that no longer counts, or is back at its default, is passed as null, which
            // removes it from the text.
            bool isUsual = !has || equalValues(*field.type, now, usual);
            changeField(element, field, old, isUsual ? nullptr : now, added);
          });
        });
      });
    });
    // Must follow the loop: only then is it known which children leave and cannot serve as a
    // position for new ones.
    add(element, added);
  }

  std::string result() {
    // Changes are recorded in the order of fields, not of the text. The stable sort keeps
    // insertions at one position in the order in which they were made.
    std::ranges::stable_sort(m_changes, {}, [](const Change& one) { return std::pair(one.begin, one.end); });
    std::string edited;
    std::size_t at = 0;
    for (const Change& change : m_changes) {
      // Copies the untouched text up to the change. Replacing 2 to 4 of "abcdef" by "X" gives
      // "abXef". Changes must not overlap, or the length before the next one would be wrong.
      edited.append(m_text, at, change.begin - at).append(change.text);
      at = change.end;
    }
    return edited.append(m_text, at);
  }

 private:
  struct Change {
    std::size_t begin, end;
    std::string text;
  };
  // What an element gets in addition, and which of its children leave it.
  struct Additions {
    std::string attributes;
    std::vector<std::pair<const Field*, const void*>> fields;
    std::set<const XmlText*> removed;
  };

  // `now` is none when the field has its usual value, which is not written.
  void changeField(const XmlText& element, const Field& field, const void* old, const void* now,
                   Additions& added) {
    const XmlText::Attribute* attribute = element.attribute(field.key);
    const XmlText* child = element.child(field.key);
    std::optional<std::string> plain = now ? attributeText(*field.type, now) : std::nullopt;
    // The value stays an attribute, so only the part between the quotes changes.
    if (attribute && plain) return change(attribute->value, attribute->valueEnd, escaped(*plain));
    // `changeValue` answers false before it records anything for this child, so the removal below
    // cannot overlap with changes inside it.
    if (child && now && !plain && changeValue(*child, *field.type, old, now)) return;
    // From here on the form changes or the field goes: the old form is removed, and a value that
    // remains is added anew. A record that was an attribute with its class name becomes a child
    // when one of its fields gets a special value.
    if (attribute) removeAttribute(element, *attribute);
    if (child) remove(*child), added.removed.insert(child);
    if (plain)
      added.attributes.append(fmt::format(" {}=\"{}\"", field.key, escaped(*plain)));
    else if (now)
      added.fields.emplace_back(&field, now);
  }

  // False when the element must be written anew.
  bool changeValue(const XmlText& element, const Type& type, const void* old, const void* now) {
    // An equal value leaves its element untouched, however it is laid out.
    if (equalValues(type, old, now)) return true;
    if (type.kind == Kind::Record) {
      AnyValue fresh = type.make();
      changeRecord(element, *type.record, old, now, fresh.get());
      return true;
    }
    if (type.kind == Kind::Pointer) {
      Held before = type.held(old), after = type.held(now);
      // Another class has other fields, so the element cannot be changed piece by piece.
      if (!before || !after || before.member != after.member) return false;
      AnyValue fresh = freshOf(type, after);
      changeRecord(
          element, *after.member->record, before.record, after.record, type.held(fresh.get()).record);
      return true;
    }
    return type.kind == Kind::List && changeList(element, type, old, now);
  }

  bool changeList(const XmlText& element, const Type& type, const void* old, const void* now) {
    // The children are matched to the old values by position, which works only if there is one
    // child for each value.
    if (element.children.empty() || element.children.size() != type.count(old)) return false;
    std::vector<int> places = RecordMatch::places(type, old, now);
    std::string line = lineBefore(element.children.front());
    const XmlText* last = nullptr;  // that stays
    std::vector<bool> stays(element.children.size());
    for (int j = 0; j < std::ssize(places); ++j) {
      void* value = type.at(const_cast<void*>(now), j);
      if (places[j] < 0) {
        // An added value goes behind the last element that stays, or right behind the start tag.
        // With places 0, -1, 1 the second value is inserted after the first child, and the other
        // children keep their positions.
        std::size_t place = last ? last->end : element.tagEnd;
        change(place, place, line + elementText(elementName(*type.element), *type.element, value, line));
        continue;
      }
      last = &element.children[places[j]];
      stays[places[j]] = true;
      // Where the element cannot be changed from within, it is replaced whole, under its old name
      // and indentation.
      if (!changeValue(*last, *type.element, type.at(const_cast<void*>(old), places[j]), value))
        change(last->begin, last->end,
               elementText(std::string(last->name), *type.element, value, lineBefore(*last)));
    }
    // Old children from which no new value comes are removed.
    for (std::size_t i = 0; i < stays.size(); ++i)
      if (!stays[i]) remove(element.children[i]);
    return true;
  }

  void add(const XmlText& element, const Additions& added) {
    change(element.attributesEnd(), element.attributesEnd(), added.attributes);
    if (added.fields.empty()) return;
    const XmlText* last = nullptr;
    // A removed child is no position for new elements, since its own text is cut out.
    for (const XmlText& child : element.children)
      if (!added.removed.contains(&child)) last = &child;
    // New children are indented like the last one that stays, else one step deeper than the
    // parent. If the parent shares its line with something before it, they stay in that line.
    std::string outer = lineBefore(element),
                line = last            ? lineBefore(*last)
                       : outer.empty() ? ""
                                       : outer + kStep;
    std::string text;
    for (const auto& [field, value] : added.fields)
      text.append(line).append(elementText(field->key, *field->type, value, line));
    // The last two characters, "/>", give way to ">", the children and an end tag.
    if (element.isClosed)
      change(element.tagEnd - 2, element.tagEnd, fmt::format(">{}{}</{}>", text, outer, element.name));
    else if (last)
      change(last->end, last->end, text);
    else
      change(element.tagEnd, element.tagEnd, element.children.empty() ? text + outer : text);
  }

  void removeAttribute(const XmlText& element, const XmlText::Attribute& attribute) {
    // Starts behind the name of the element, or behind the attribute before, so the blank goes
    // too: removing y from <a x="1" y="2"> leaves <a x="1">.
    std::size_t begin = element.begin + 1 + element.name.size();
    for (const XmlText::Attribute& one : element.attributes)
      if (one.end < attribute.end) begin = one.end;
    change(begin, attribute.end, "");
  }

  // Together with its lines, if nothing else stands there.
  void remove(const XmlText& element) {
    std::string line = lineBefore(element);
    std::size_t next = m_text.find_first_not_of(" \t\r", element.end);
    bool isAlone = next == m_text.npos || m_text[next] == '\n';
    // For an element alone in its line, the line break before it goes and the one after it stays,
    // so no empty line is left. Otherwise only the element itself is cut out.
    change(element.begin - (isAlone ? line.size() : 0), element.end, "");
  }

  // The line break and the blanks before the element; empty when something else stands before it in its line.
  std::string lineBefore(const XmlText& element) const {
    // At position 0 nothing stands before the element, and subtracting 1 would wrap around to a
    // huge number.
    std::size_t before = element.begin == 0 ? m_text.npos : m_text.find_last_not_of(" \t", element.begin - 1);
    if (before == m_text.npos || m_text[before] != '\n') return "";
    return m_text.substr(before, element.begin - before);
  }

  void change(std::size_t begin, std::size_t end, std::string text) {
    // Drops changes without effect, such as an empty list of new attributes.
    if (begin != end || !text.empty()) m_changes.push_back({begin, end, std::move(text)});
  }

  const std::string& m_text;
  std::vector<Change> m_changes;
};

// Four zeros and the usual form of no rotation mean the same, and the text needs neither.
void dropIdleRotations(const Type& type, void* value) {
  auto dropInFields = [](const Record& record, void* owner) {
    record.each([&](const Field& field) {
      field.edit(owner, [&](void* inner) { dropIdleRotations(*field.type, inner); });
    });
  };
  if (type.kind == Kind::Quat) {
    Quat& rotation = *static_cast<Quat*>(value);
    if (rotation == Quat::none()) rotation = {};
  } else if (type.kind == Kind::Record) {
    dropInFields(*type.record, value);
  } else if (type.kind == Kind::Pointer) {
    // Changes the record behind the pointer itself, so this must run on a copy that nobody else
    // holds.
    if (Held held = type.held(value)) dropInFields(*held.member->record, held.record);
  } else if (type.kind == Kind::List) {
    for (std::size_t i = 0; i < type.count(value); ++i) dropIdleRotations(*type.element, type.at(value, i));
  }
}

IDataSerializable simplified(const IDataSerializable& record, const IDataSerializableFactory& factory) {
  // Writing and reading back gives a separate copy that holds just what the format stores. So the
  // caller's record is not changed, and values that are not stored cannot count as differences.
  IDataSerializable copy = DataSerializer::Deserialize(DataSerializer::Serialize(record, &factory), factory);
  copy.description().each([&](const Field& field) {
    field.edit(copy.record(), [&](void* value) { dropIdleRotations(*field.type, value); });
  });
  return copy;
}

}  // namespace

std::string RecordTextEdit::apply(const std::string& text, const IDataSerializable& before,
                                  const IDataSerializable& after, const IDataSerializableFactory& factory) {
  IDataSerializable old = simplified(before, factory), now = simplified(after, factory);
  IDataSerializable fresh = factory.GetInstance(factory.GetSerializableType(after));
  Editing editing(text);
  // Both states are read with the description of the new one, so they must have the same class.
  editing.changeRecord(XmlText::read(text), now.description(), old.record(), now.record(), fresh.record());
  std::string edited = editing.result();
  IDataSerializable again = simplified(RecordText::read(edited, "the edited text", factory), factory);
  // The last check: if the edited text does not give back exactly the wanted state, an exception
  // is thrown and no text is returned.
  if (!equalFields(now.description(), again.record(), now.record()))
    throw std::runtime_error("a change cannot be written as text");
  return edited;
}

void RecordTextEdit::parse(const Type& type, const std::string& text, void* value) {
  auto fail = [](pugi::xml_node, const std::string& problem) { throw std::runtime_error(problem); };
  std::string_view content = trimmed(text);
  bool isPointer = type.kind == Type::Kind::Pointer;
  // Reads into a new value and assigns it at the end, so `value` stays as it was if the text has
  // an error.
  AnyValue read = type.make();
  if (content.starts_with('<')) {
    // The added element gives the text a single root. For a list, its children are the elements,
    // however many there are; for a pointer, the first child is the record.
    XmlFile file("the value", fmt::format("<value>{}</value>", content));
    XmlReader(fail).readElement(type, isPointer ? file.root().first_child() : file.root(), read.get());
  } else if (!content.empty() || !(isPointer || type.kind == Type::Kind::List)) {
    // Gets the text with its outer blanks, since they may belong to the value. Empty text for a
    // pointer or a list does not come here and leaves the new value as it was made.
    XmlReader(fail).readText(type, text, {}, read.get());
  }
  type.assign(value, read.get());
}

// Tries the short form first, as in an attribute. Elements are printed without line breaks, and
// those of a list stand side by side without a root, which is the form that `parse` wraps.
std::string RecordTextEdit::print(const Type& type, const void* value) {
  if (auto plain = attributeText(type, value)) return *plain;
  if (type.kind == Type::Kind::Pointer && !type.held(value)) return "";
  if (type.kind != Type::Kind::List) return elementText(elementName(type), type, value, "");
  std::string all;
  for (std::size_t i = 0; i < type.count(value); ++i)
    all += elementText(elementName(*type.element), *type.element, type.at(const_cast<void*>(value), i), "");
  return all;
}
