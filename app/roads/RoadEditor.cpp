/*
 * Draws an editor over the picture, in which one road is opened, changed and saved. Open reads the
 * file and builds objects from it, the tree on the left selects one of them, and the right side
 * shows what ObjectFields finds there. Most changes go through act, which marks the road as
 * unsaved and turns the outcome into the message at the bottom. The selection is shared by all
 * parts and is best changed through Select, which also resets the chosen field, shows the right
 * scheme, lays out the chunk and moves the view. The lists are made anew for each drawing, so they
 * follow the objects without being told.
 */
#include "app/roads/RoadEditor.h"

#include "app/roads/RoadViewer.h"
#include "app/roads/SchemeDrawing.h"
#include "core/log/OstrunLog.h"
#include "engine/debug/Overlay.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "engine/scene/Scene.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/scenery/CombineBuildMaterial.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/editor/CustomDataSerializableBehavior.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/RoadBakingReceiver.h"
#include "leveldata/editor/RoadBakingTools.h"
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"
#include "leveldata/editor/TrackChunkEditorBehavior.h"
#include "leveldata/track/SegmentSequence.h"

const Class RoadEditor::description = Class::of<RoadEditor>("RoadEditor");

namespace {

constexpr float kLine = 26, kTreeWidth = 330, kFieldsWidth = 430, kButton = 80, kGap = 6;
constexpr Overlay::Look kSmall{.fontSize = 17};
constexpr float kInView = 8;  // along the road, from the middle of the picture

// Not higher than it needs to be, so that the road is visible. Answers the one that is pressed, or -1.
int drawList(Rect& place, const std::vector<std::string>& captions, int chosen = -1) {
  // The place is shrunk for the caller too, who puts the next thing below it. Three captions need
  // 3 * 17 + 6 = 57.
  place.height = std::min(place.height, float(captions.size() * kSmall.fontSize) + kGap);
  return Overlay::buttonList(place, captions, chosen, kSmall);
}

// Levels know schemes by their numbers, so the copy of one comes last.
Object& copyOf(const Object& original) {
  // The copy is already counted when it gets its name: beside schemes 0, 1 and 2 it is the fourth
  // child and is called "3".
  Object& copy = original.copy(original.parent());
  if (copy.get<ObstacleGroup>() || copy.get<BuildGroup>())
    copy.setName(std::to_string(copy.parent()->childCount() - 1));
  return copy;
}

// The road itself and its lists are there once, and so are the tools beside it.
bool isPart(const Object& object) {
  // Without this check the buttons for copying and deleting would also appear for the top of a
  // road and for its lists.
  return object.parent() && !object.get<DataSerializableArrayBehavior>();
}

}  // namespace

void RoadEditor::onCreated() {
  EditedScene::begin();
  OstrunLog::Open();
  m_names = RoadFile::all();
  *DataSerializableBehavior::editorEvent = [](DataSerializableBehavior& changed) {
    changed.encodedData = changed.SaveEncodedData();
  };
}

// Warnings and errors that are logged during the action count as problems, as does an exception,
// and they replace the text for success. An action may therefore have done its work and still show
// a problem.
void RoadEditor::act(const std::string& done, const std::function<void()>& action) {
  std::string problems;
  int subscription = Console::subscribe([&](const Console::Message& message) {
    if (message.kind != Console::Kind::Information) problems.append(message.text).append("\n");
  });
  try {
    // Set before the action, so that one that fails halfway still counts as a change, and so that
    // Open and Save can take it back at their end.
    m_isUnsaved = true;
    action();
  } catch (const std::exception& error) {
    problems.append(error.what());
  }
  // The subscriber writes into a local string, so it must be gone before this method returns.
  Console::unsubscribe(subscription);
  m_message = problems.empty() ? done : problems;
}

// --- the road

void RoadEditor::Open(const std::string& name) {
  act(name, [&] {
    // The file is read before the old road is closed: if it cannot be read, the old one stays
    // open.
    RoadFile file(name);
    std::shared_ptr<Segment> road = file.read();
    Close();
    if (auto viewer = object().get<RoadViewer>()) viewer->RemoveRoads();
    Object& top = Object::create(name);
    // Only now, since Close empties m_file.
    m_file = std::move(file);
    m_road = top.add<SegmentGeneratorEditorBehavior>();
    top.add<RoadBakingTools>();
    top.add<CombineRoadMeshMaterialUtils>();
    // The proxy objects are made from this segment, so it has to be in place before they are
    // created.
    m_road->segmentGenerator = std::move(road);
    m_road->CreateProxyObjects();
    m_road->encodedData = m_road->SaveEncodedData();
    showSchemes();
    for (const char* list : {"obstacles", "builds"})
      if (auto all = schemes(list); !all.empty()) showOnly(*all.front());
    Select(top);
    m_isUnsaved = false;
  });
}

// A road that waits for its light stays.
void RoadEditor::Close() {
  if (m_road && !m_road->object().getAbove<RoadBakingReceiver>()) m_road->object().destroyNow();
  m_road = nullptr;
  m_file = std::nullopt;
  Select({});
}

void RoadEditor::Save() {
  if (!m_road) return;
  // Saving puts away the objects of the schemes, and the selected one may be among them. Its path
  // is kept to find its successor.
  std::string selected = m_selected ? m_selected->path() : "";
  act("saved", [&] {
    // A shared pointer to nothing still calls its deleter, so the schemes are shown again however
    // the action ends, also after an exception.
    std::shared_ptr<void> afterwards(nullptr, [this](void*) { showSchemes(); });
    m_road->SaveProxyObjects(true);
    bool hasChanged = m_file->save(m_road->segmentGenerator);
    m_isUnsaved = false;
    // Thrown only to replace the message "saved". The road already counts as saved here.
    if (!hasChanged) throw std::runtime_error("nothing has changed");
  });
  if (!m_selected) m_selected = Scene::find(selected);
}

// Needs an open road. A road without such a list gives an empty answer.
std::vector<Ref<Object>> RoadEditor::schemes(const char* list) const {
  std::vector<Ref<Object>> found;
  if (Ref<DataSerializableArrayBehavior> holder = m_road->GetArrayBehavior(list))
    for (const auto& scheme : holder->GetSortedProxies()) found.push_back(scheme->object());
  return found;
}

// Makes the objects of all schemes anew: saving has put them away.
void RoadEditor::showSchemes() {
  for (const Ref<Object>& scheme : schemes("obstacles")) scheme->send("DeserializeObstacles");
  for (const Ref<Object>& scheme : schemes("builds")) scheme->send("DeserializeBulids");
}

// Several schemes at one place cannot be told apart.
void RoadEditor::showOnly(const Object& scheme) {
  for (const Ref<Object>& other : scheme.parent()->children()) other->setActive(other.get() == &scheme);
}

// --- the tree

void RoadEditor::Select(const Ref<Object>& object) {
  m_selected = object;
  // The index and the typed text belong to the fields of the former object and would point at a
  // wrong one here.
  m_field = -1;
  m_typed.clear();
  // The climb starts at the object itself, so both a scheme and an obstacle inside it bring that
  // scheme into view.
  for (Object* above = object.get(); above; above = above->parent())
    if (above->get("ObstacleGroup") || above->get("BuildGroup")) showOnly(*above);
  showChunk();
  moveView();
}

// The waypoints of a chunk, and those that the game adds between them.
void RoadEditor::showChunk() {
  // The old chunk goes first, whatever is selected now, so that returning early leaves none
  // behind.
  if (m_chunk) m_chunk->object().destroyNow();
  auto proxy = m_selected ? m_selected->get<DataSerializableProxyBehavior>() : nullptr;
  IDataSerializable data = proxy ? proxy->GetDataSerializable() : IDataSerializable();
  // Descriptions are compared by address, which tells whether the record is a TrackChunk without a
  // cast.
  if (!m_road || !data || &data.description() != &TrackChunk::description) return;
  auto road = std::dynamic_pointer_cast<SegmentSequence>(m_road->segmentGenerator);
  std::shared_ptr<TrackChunk> laid = road ? road->GetTrackChunkByNumber(proxy->number()) : nullptr;
  if (!laid) return;
  m_chunk = Object::create("Chunk").add<TrackChunkEditorBehavior>();
  m_chunk->InitFromChunk(laid);
}

// Only the place along the road changes, and only for something out of view: from 100, an object
// at 107 leaves the view where it is, one at 109 moves it to 109. With nothing selected the
// distance is 0.
void RoadEditor::moveView() {
  Vec3 view = object().position();
  float z = m_selected ? m_selected->position().z : view.z;
  if (std::abs(z - view.z) > kInView) object().setPosition({view.x, view.y, z});
}

// The children of what is selected, and of all above it.
void RoadEditor::listRows(const Ref<Object>& from, int depth, std::vector<Row>& rows) const {
  // A parent stands directly before its children, each level indented by two spaces. Branches that
  // do not lead to the selection stay folded.
  rows.push_back({from, std::string(std::size_t(depth) * 2, ' ') + from->name()});
  if (m_selected && m_selected->isBelow(*from))
    for (const Ref<Object>& child : from->children()) listRows(child, depth + 1, rows);
}

void RoadEditor::drawTree() {
  float height = Screen::pixels.y - 2 * kLine - kGap;
  Rect place{0, kLine + kGap, kTreeWidth, height};
  Ref<Object> testing = Scene::find("Testing");
  if (!m_road) {
    if (testing && Overlay::button({0, 0, kButton, kLine}, "testing", kSmall)) Select(testing);
    if (int chosen = drawList(place, m_names); chosen >= 0) Open(m_names[chosen]);
    return;
  }
  // Saving makes objects anew, so the tree is drawn again only with the next frame.
  if (Overlay::button({0, 0, kButton, kLine}, "save", kSmall)) return Save();
  if (Overlay::button({kButton + kGap, 0, kButton, kLine}, "close", kSmall)) {
    // The first press clears the mark and only warns, the second finds it cleared and closes. A
    // change in between sets it again, and the warning returns.
    if (!std::exchange(m_isUnsaved, false)) return Close();
    m_message = "not saved; press again to drop the changes";
  }
  std::vector<Row> rows;
  listRows(m_road->object(), 0, rows);
  for (const Ref<Object>& tool : {Scene::find("Baking"), testing})
    if (tool) listRows(tool, 0, rows);
  std::vector<std::string> captions;
  // Rows and captions have the same order, so an index into one fits the other. It stays -1 when
  // the selection has no row.
  int selected = -1;
  for (const Row& row : rows) {
    if (row.object == m_selected) selected = int(captions.size());
    captions.push_back(row.caption);
  }
  int chosen = drawList(place, captions, selected);
  if (chosen >= 0) Select(rows[chosen].object);
}

// --- what is selected

void RoadEditor::chooseField(int index) {
  m_field = index;
  // Typing starts from the present value, so pressing "set" at once writes the same text back.
  m_typed = ObjectFields::fieldsOf(*m_selected)[index].read();
}

// Each of these answers the height below which the next one begins.
float RoadEditor::drawFields(float left) {
  std::vector<EditedField> fields = ObjectFields::fieldsOf(*m_selected);
  std::vector<std::string> captions;
  for (const EditedField& field : fields) captions.push_back(fmt::format("{}  {}", field.name, field.read()));
  Rect place{left, 0, kFieldsWidth, Screen::pixels.y * 0.55f};
  if (int chosen = drawList(place, captions, m_field); chosen >= 0) chooseField(chosen);

  float y = place.height + kGap;
  m_isTyping = Overlay::textField({left, y, kFieldsWidth - kButton, kLine}, m_typed, kSmall);
  bool isSet = Overlay::button({left + kFieldsWidth - kButton, y, kButton, kLine}, "set", kSmall) ||
               (m_isTyping && Input::wasPressed(kReturn));
  // The index is -1 before a field is chosen, and it can lie past the end when the object has lost
  // components since.
  if (isSet && m_field >= 0 && m_field < std::ssize(fields))
    act(fields[m_field].name, [&] { fields[m_field].write(m_typed); });
  return y + kLine + kGap;
}

float RoadEditor::drawCopyAndDelete(float left, float top) {
  if (Overlay::button({left, top, kButton, kLine}, "copy", kSmall)) {
    act("copied", [&] { Select(copyOf(*m_selected)); });
  } else if (Overlay::button({left + kButton + kGap, top, kButton, kLine}, "delete", kSmall)) {
    // Deleting does not go through act, so it has to set the mark itself.
    m_isUnsaved = true;
    // Asked for before the object is destroyed; afterwards there is nothing left to ask.
    Ref<Object> parent = m_selected->parent();
    m_selected->destroyNow();
    Select(parent);
  }
  return top + kLine + kGap;
}

void RoadEditor::drawOperations(float left, float top) {
  std::vector<EditedOperation> operations = ObjectFields::operationsOf(*m_selected);
  std::vector<std::string> captions;
  for (const EditedOperation& operation : operations) captions.push_back(operation.name);
  // The bottom 32 pixels stay free for the message and a gap.
  Rect place{left, top, kFieldsWidth, Screen::pixels.y - top - kLine - kGap};
  if (int chosen = drawList(place, captions); chosen >= 0)
    act(operations[chosen].name, operations[chosen].run);
}

// The selection is checked again after each step, because a written field or a press on "delete"
// can leave it empty or on another object.
void RoadEditor::drawSelected() {
  if (!m_selected) return;
  float left = Screen::pixels.x - kFieldsWidth, y = drawFields(left);
  if (m_selected && isPart(*m_selected)) y = drawCopyAndDelete(left, y);
  if (m_selected) drawOperations(left, y);
}

void RoadEditor::onOverlay() {
  // With nothing selected no text field is drawn to answer this, and the viewer would go on
  // resting.
  m_isTyping = false;
  drawTree();
  drawSelected();
  if (auto viewer = object().get<RoadViewer>()) viewer->isResting = m_isTyping;
  Overlay::label({0, Screen::pixels.y - kLine, Screen::pixels.x, kLine}, m_message, kSmall);
}

// Draws the schemes of the open road, and for a selected record whatever its own rules add.
void RoadEditor::onLateFrame() {
  if (!m_road) return;
  SchemeDrawing::draw(m_road->object(), m_selected);
  auto behavior = m_selected ? m_selected->get<DataSerializableBehavior>() : nullptr;
  auto rules = behavior ? behavior->GetCustomDataSerializableBehavior() : nullptr;
  if (rules) rules->DrawSelectedGizmos(*behavior, behavior->GetDataSerializable());
}
