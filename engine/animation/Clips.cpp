/*
 * Reads clips from XML and answers what they show and call at a given time. A track holds the keys
 * of one property of one part, sorted by time, and names both through an index into the targets
 * that the whole set shares. While reading, entries take effect in the order of the file: a rest
 * or a mirror works on the poses above it, and a clip can build on one read before. For playing,
 * times that run on are folded into one pass, and the events between two such times are called in
 * the order in which they are met.
 */
#include "engine/animation/Clips.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/scene/Class.h"
#include "engine/scene/Signal.h"

// Needs a time of 0 or more and keys in order. Before the first key the part moves there from its
// rest, and after the last it stays. With keys at 0.2 and 0.6, a time of 0.3 is a quarter of the
// way before easing. The division is sound because the key before is not later than the time and
// the next one is. Of two keys at the same time the second wins, which makes a jump.
Vec4 AnimationClip::Track::at(float time, const Vec4& rest, const PartProperty& property, float size) const {
  float before = 0;
  Vec4 from = rest;
  for (const Key& key : keys) {
    Vec4 to = key.value.value_or(rest);
    if (key.isFromRest) to = property.changed(rest, to, size);
    if (time < key.time)
      return property.between(from, to, eased(key.ease, (time - before) / (key.time - before)));
    before = key.time;
    from = to;
  }
  return from;
}

// What is left is longer than a pass, so a clip that holds its end still does. An even number of passes is taken away, so
// a clip that goes there and back does not turn around.
float AnimationClip::withoutOldPasses(float time, float length) {
  // A float gets coarser as it grows, and small steps would be lost in a long loop. For a length
  // of 2, times below 4000 stay as they are, and 4001 becomes 2001, which is the same moment of an
  // even pass.
  float kept = 1000 * length;
  return std::abs(time) < 2 * kept ? time : std::fmod(time, kept) + std::copysign(kept, time);
}

float AnimationClip::timeAfter(float seconds, WrapMode wrap) const {
  // Rounding down makes negative times work too: with a length of 2, -0.5 lies in pass -1 at 1.5.
  // The clamp catches rounding errors. The length must be above 0, which readClip() sees to.
  float pass = std::floor(seconds / length), inPass = std::clamp(seconds - pass * length, 0.f, length);
  if (wrap == WrapMode::Loop) return inPass;
  // Odd passes run backward: with a length of 2, a time of 2.5 shows 1.5.
  if (wrap == WrapMode::PingPong) return std::fmod(pass, 2.f) == 0 ? inPass : length - inPass;
  return std::clamp(seconds, 0.f, length);
}

void AnimationClip::callEvents(Object& object, float from, float to, WrapMode wrap) const {
  if (events.empty()) return;
  // An event may destroy the object, so this is asked again before each call.
  Ref<Object> receiver = object;
  // An event at the very end of a pass is called when the clip ends or loops there. Where a clip turns around, that
  // event is called once, not twice.
  auto callBetween = [&](double start, double end) {
    bool isLast = wrap != WrapMode::PingPong && (end == 0 || end == length);
    // The start of a stretch belongs to it and its end does not, so an event on the border of two
    // steps is called once, by the later one. From 0.4 to 0.5 an event at 0.5 is left for the next
    // step. A stretch without length calls nothing.
    auto isPassed = [&](double time) {
      if (time == end) return isLast && start != end;
      return start < end ? start <= time && time < end : end < time && time <= start;
    };
    auto call = [&](const Event& event) {
      if (isPassed(event.time) && receiver) Call{receiver, event.operation, event.argument}.run({});
    };
    // Events are sorted by time, so going backward they are met from the last to the first.
    if (start < end)
      std::for_each(events.begin(), events.end(), call);
    else
      std::for_each(events.rbegin(), events.rend(), call);
  };

  // Past the end both times become the length, so the last event is not called again in later
  // steps.
  if (wrap != WrapMode::Loop && wrap != WrapMode::PingPong)
    return callBetween(std::clamp(from, 0.f, length), std::clamp(to, 0.f, length));

  bool forward = from < to;
  double time = from;
  // Cuts the way at the borders of passes. With a length of 2, the way from 1.5 to 4.5 is called
  // as 1.5 to 2, 0 to 2 and 0 to 0.5. The loop ends because the last `next` is exactly `to`.
  while (time != to) {
    // Going backward, a time on a border belongs to the pass below it, or the loop would not move
    // on.
    double pass = forward ? std::floor(time / length) : std::ceil(time / length) - 1;
    double passStart = pass * length, passEnd = passStart + length;
    double next = forward ? std::min<double>(to, passEnd) : std::max<double>(to, passStart);
    // The end of a pass is set to the length itself, since callBetween() compares for equality and
    // a difference could be off by rounding.
    double start = time - passStart, end = next == passEnd ? length : next - passStart;
    bool isMirrored = wrap == WrapMode::PingPong && std::fmod(pass, 2) != 0;
    callBetween(isMirrored ? length - start : start, isMirrored ? length - end : end);
    time = next;
  }
}

const AnimationClip* ClipSet::find(std::string_view name) const {
  for (const AnimationClip& clip : clips)
    if (clip.name == name) return &clip;
  return nullptr;
}

namespace {

// Attributes that change how a part rests, and what they change.
constexpr std::pair<std::string_view, const char*> kChanges[] = {
    {"move", "position"}, {"turn", "rotation"}, {"grow", "scale"}};

// "HandL/Blade" for "HandR/Blade", and the other way round.
std::string otherSide(std::string path) {
  // Only the last letter of each name in the path is exchanged, so "ArmR/HandR" becomes
  // "ArmL/HandL" and "Head" stays.
  for (std::size_t i = 0; i < path.size(); ++i)
    if (i + 1 == path.size() || path[i + 1] == '/')
      path[i] = path[i] == 'R' ? 'L' : path[i] == 'L' ? 'R' : path[i];
  return path;
}

class ClipReader {
 public:
  ClipReader(const XmlFile& file, ClipSet& set) : m_file(file), m_set(set) {}

  void readClip(pugi::xml_node element) {
    AnimationClip clip;
    m_end = 0;
    std::vector<AnimationClip::Track> inherited = readHead(element, clip);
    for (pugi::xml_node child : element.children()) {
      std::string_view kind = child.name();
      if (kind == "pose")
        readPose(child, clip);
      else if (kind == "rest")
        readRest(child, clip);
      else if (kind == "mirror")
        readMirror(child, clip);
      else if (kind == "event")
        readEvent(child, clip);
      else if (child.type() == pugi::node_element)
        m_file.report(child, "a clip has no <" + std::string(kind) + ">");
    }
    // The model's tracks are added only now, so that a rest or a mirror in this clip leaves them
    // alone. What counts is part and property together: a clip that only turns a hand still takes
    // over how the model moves it.
    for (AnimationClip::Track& track : inherited)
      if (std::ranges::find(clip.tracks, track.target, &AnimationClip::Track::target) == clip.tracks.end())
        clip.tracks.push_back(std::move(track));
    constexpr float kStandingPose = 1;
    // A written length goes first, then the last key or event, then one second. A length of 0 must
    // not remain, since times are divided by it.
    if (clip.length <= 0) clip.length = m_end > 0 ? m_end : kStandingPose;
    // Events at the same time keep their order in the file.
    std::ranges::stable_sort(clip.events, {}, &AnimationClip::Event::time);
    add(std::move(clip));
  }

 private:
  // Copies the clip that this one is like, but returns its tracks: the new clip uses only those whose parts it does
  // not move itself.
  std::vector<AnimationClip::Track> readHead(pugi::xml_node element, AnimationClip& clip) {
    std::vector<AnimationClip::Track> inherited;
    std::string like;
    XmlAttributes has(m_file, element);
    if (has.read("like", like); const AnimationClip* model = m_set.find(like)) {
      clip = *model;
      // The model's length becomes a lower bound: without a length of its own, the new clip lasts
      // at least as long.
      m_end = std::exchange(clip.length, 0);
      inherited = std::exchange(clip.tracks, {});
    } else if (!like.empty()) {
      m_file.report(element, "there is no clip \"" + like + "\" above it to be like");
    }
    has.read("name", clip.name)
        .read("length", clip.length)
        .read("stride", clip.stride)
        .read("wrap", clip.wrapMode);
    return inherited;
  }

  // A clip replaces the one of the same name that came from another file.
  void add(AnimationClip clip) {
    // The new clip takes the place of the old one, so the order stays, and with it the clip that a
    // player without a name starts.
    auto same = std::ranges::find(m_set.clips, clip.name, &AnimationClip::name);
    if (same == m_set.clips.end())
      m_set.clips.push_back(std::move(clip));
    else
      *same = std::move(clip);
  }

  void readPose(pugi::xml_node element, AnimationClip& clip) {
    AnimationClip::Key key{0, Ease::InOutSine, {}};
    XmlAttributes(m_file, element).read("at", key.time).read("ease", key.ease);
    for (pugi::xml_node part : element.children("part"))
      for (pugi::xml_attribute attribute : part.attributes()) {
        std::string name = attribute.name();
        if (name == "path" || name == "both") continue;
        auto change = std::ranges::find(kChanges, name, &std::pair<std::string_view, const char*>::first);
        // "move", "turn" and "grow" are read as values of position, rotation and scale that
        // Track::at() applies to the rest instead of putting them in its place.
        key.isFromRest = change != std::end(kChanges);
        try {
          PartProperty property(key.isFromRest ? change->second : name);
          // The same key serves all attributes of the pose, so without this "rest" would keep the
          // value of the attribute before.
          key.value.reset();
          if (std::string_view(attribute.value()) != "rest") key.value = property.parse(attribute.value());
          // "rest" leaves no change to apply, so the key then means the rest itself.
          key.isFromRest &= key.value.has_value();
          addKeys(part, property, key, clip);
        } catch (const std::invalid_argument& error) {
          // Only this attribute is lost; the others of the part are still read.
          m_file.report(part, error.what());
        }
      }
  }

  // For `path` to one part; for `both` to the right one, and as in a mirror to the left one.
  void addKeys(pugi::xml_node part, const PartProperty& property, AnimationClip::Key key,
               AnimationClip& clip) {
    pugi::xml_attribute both = part.attribute("both");
    // "Hand" as `both` gives "HandR" here and "HandL" below.
    std::string path = both ? both.value() + std::string("R") : part.attribute("path").value();
    addKey(trackOf(clip, {path, property}), key);
    if (!both) return;
    if (key.value) key.value = property.mirrored(*key.value);
    addKey(trackOf(clip, {otherSide(path), property}), key);
  }

  // Sends every part that the clip has moved so far back to its rest.
  void readRest(pugi::xml_node element, AnimationClip& clip) {
    AnimationClip::Key key{0, Ease::InOutSine, {}};
    XmlAttributes(m_file, element).read("at", key.time).read("ease", key.ease);
    for (AnimationClip::Track& track : clip.tracks) addKey(track, key);
  }

  // Repeats all poses so far with left and right exchanged, and then returns to the first pose.
  void readMirror(pugi::xml_node element, AnimationClip& clip) {
    float half = 0;
    XmlAttributes(m_file, element).read("at", half);
    // Walks over copies, since addKey() and trackOf() add to the very lists that are being read.
    // The target is copied for the same reason.
    for (const AnimationClip::Track& track : std::vector(clip.tracks)) {
      const ClipSet::Target target = m_set.targets[track.target];
      for (AnimationClip::Key key : track.keys) {
        // With a half of 0.5, a key of HandR at 0 comes again at 1, and mirrored for HandL at 0.5;
        // one at 0.25 gives HandL a key at 0.75. A part without a side gets the mirrored keys in
        // its own track.
        if (key.time == 0) addKey(trackOf(clip, target), {2 * half, key.ease, key.value, key.isFromRest});
        if (key.value) key.value = target.property.mirrored(*key.value);
        key.time += half;
        addKey(trackOf(clip, {otherSide(target.part), target.property}), key);
      }
    }
    for (AnimationClip::Event event : std::vector(clip.events)) {
      event.time += half;
      clip.events.push_back(event);
    }
  }

  void readEvent(pugi::xml_node element, AnimationClip& clip) {
    AnimationClip::Event event{};
    std::string call;
    XmlAttributes(m_file, element).read("at", event.time).read("call", call);
    std::size_t open = call.find('(');
    event.operation = call.substr(0, open);
    // "hit(2)" gives the operation "hit" and the argument "2". Without a closing bracket the
    // argument is all the rest of the text.
    if (open != std::string::npos) event.argument = call.substr(open + 1, call.rfind(')') - open - 1);
    // Asks all classes, not the parts of a certain figure, and keeps the event even if none fits.
    if (!isOperation(event.operation))
      m_file.report(element, "no component has an operation \"" + event.operation + "\"");
    m_end = std::max(m_end, event.time);
    clip.events.push_back(std::move(event));
  }

  static bool isOperation(const std::string& name) {
    return std::ranges::any_of(Class::all(), [&](const Class* one) { return one->findOperation(name); });
  }

  void addKey(AnimationClip::Track& track, const AnimationClip::Key& key) {
    // Keeps the keys sorted, as Track::at() needs them, and puts a new one behind those of the
    // same time, so what is written later wins.
    track.keys.insert(std::ranges::upper_bound(track.keys, key.time, {}, &AnimationClip::Key::time), key);
    m_end = std::max(m_end, key.time);
  }

  // Finds the track of a target or adds it, and the target too if the set doesn't know it. The
  // reference holds only until the next call, which may move the tracks in memory.
  AnimationClip::Track& trackOf(AnimationClip& clip, const ClipSet::Target& target) {
    auto known = std::ranges::find(m_set.targets, target);
    std::size_t index = known - m_set.targets.begin();
    if (known == m_set.targets.end()) m_set.targets.push_back(target);
    auto track = std::ranges::find(clip.tracks, index, &AnimationClip::Track::target);
    return track != clip.tracks.end() ? *track : clip.tracks.emplace_back(index);
  }

  const XmlFile& m_file;
  ClipSet& m_set;
  float m_end = 0;  // the last entry of the clip being read
};

}  // namespace

std::shared_ptr<ClipSet> ClipSet::read(const AssetFile& file) {
  XmlFile xml(file.file.string(), file.text());
  auto set = std::make_shared<ClipSet>();
  // Starts from a copy of the whole model, targets included. New targets are added at the end, so
  // the indices in the copied tracks stay right.
  if (std::string like = xml.root().attribute("like").value(); !like.empty()) {
    auto model = Resources::load<ClipSet>(like);
    if (!model) throw std::runtime_error(fmt::format("there is no \"{}\" to be like", like));
    *set = *model;
  }
  ClipReader reader(xml, *set);
  for (pugi::xml_node child : xml.root().children())
    if (std::string_view(child.name()) == "clip")
      reader.readClip(child);
    else if (child.type() == pugi::node_element)
      xml.report(child, fmt::format("<{}> is no clip", child.name()));
  return set;
}
