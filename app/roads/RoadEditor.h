// The panel of the road viewer, for whoever lays out roads: a list of all roads, then the tree of the open one. The object that is
// selected there shows its fields, to type in, and its operations.
#pragma once

#include "app/roads/ObjectFields.h"
#include "app/roads/RoadFile.h"
#include "engine/scene/Component.h"

class SegmentGeneratorEditorBehavior;
class TrackChunkEditorBehavior;

class RoadEditor final : public Component {
 public:
  static const Class description;

  void Open(const std::string& name);
  void Save();
  void Close();
  void Select(const Ref<Object>& object);

  const std::string& message() const { return m_message; }  // what the last action said
  bool isOpen() const { return bool(m_road); }

  void onCreated() override;
  void onLateFrame() override;
  void onOverlay() override;

 private:
  struct Row {
    Ref<Object> object;
    std::string caption;
  };

  // Runs it, and then shows the warnings and errors that it has logged, or what it has thrown.
  void act(const std::string& done, const std::function<void()>& action);
  std::vector<Ref<Object>> schemes(const char* list) const;
  void showSchemes();  // with their obstacles, pickups and scenery
  void showOnly(const Object& scheme);
  void showChunk();
  void listRows(const Ref<Object>& from, int depth, std::vector<Row>& rows) const;
  void chooseField(int index);
  void drawTree();
  void drawSelected();
  float drawFields(float left);
  float drawCopyAndDelete(float left, float top);
  void drawOperations(float left, float top);
  void moveView();

  std::vector<std::string> m_names;  // of all roads
  std::optional<RoadFile> m_file;
  Ref<SegmentGeneratorEditorBehavior> m_road;
  Ref<Object> m_selected;
  Ref<TrackChunkEditorBehavior> m_chunk;  // while a chunk is selected
  int m_field = -1;                       // of the selected object
  std::string m_typed;                    // its new value
  bool m_isTyping = false;
  std::string m_message;
  bool m_isUnsaved = false;
};
