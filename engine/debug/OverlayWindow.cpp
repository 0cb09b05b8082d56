/*
 * Implements the widgets of `Overlay` with Dear ImGui and draws them through `Graphics`. `step`
 * runs the overlay hooks; the first widget made there begins the toolkit's frame, and `step` then
 * ends it and prepares the triangles. The overlay pass calls `draw` later, which hands these
 * triangles over. All letters used so far are collected on the way, since the toolkit can only
 * show those painted into its texture.
 */
#include "engine/debug/OverlayWindow.h"

#include <imgui.h>
#include <imgui_stdlib.h>

#include "engine/base/Clock.h"
#include "engine/debug/Overlay.h"
#include "engine/input/Input.h"
#include "engine/paint/Font.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/scene/Life.h"

namespace {

constexpr std::size_t kMostCorners = 65536;  // the indices of its triangles have 16 bits
constexpr float kFontSize = 28;  // the size in which letters are painted; other sizes are scaled from it
constexpr Rgba kListColour{0.04f, 0.05f, 0.14f, 0.85f};

ImVec2 vec(Vec2 v) {
  return {v.x, v.y};
}
ImVec4 vec(const Rgba& colour) {
  return {colour.r, colour.g, colour.b, colour.a};
}

// Removes the next line from the text and returns it, or as much of it as the toolkit can draw at once.
std::string_view takeLine(std::string_view& text) {
  constexpr std::size_t kLongest = 4000;
  // Without a line break `find` answers npos, so the size or the limit wins: 5000 bytes give 4000
  // now and the rest in the next call. Three steps back are enough below, as a UTF-8 character has
  // at most three bytes after its first.
  std::size_t end = std::min({text.find('\n'), text.size(), kLongest});
  // A character is never cut in two.
  for (int i = 0; i < 3 && end < text.size() && (text[end] & 0xC0) == 0x80; ++i) --end;
  std::string_view line = text.substr(0, end);
  text.remove_prefix(end);
  // Takes only the break that ended this line, so that empty lines survive: "a\n\nb" gives "a", ""
  // and "b".
  if (text.starts_with('\n')) text.remove_prefix(1);
  return line;
}

// Paints the letters for the toolkit, which cannot do that itself.
std::shared_ptr<Texture> paint(ImFontGlyphRangesBuilder& letters) {
  ImFontAtlas& fonts = *ImGui::GetIO().Fonts;
  fonts.Clear();
  // The toolkit keeps a pointer to these ranges and reads them when it builds the atlas, so they
  // have to live until `GetTexDataAsRGBA32` is done.
  ImVector<ImWchar> ranges;
  letters.BuildRanges(&ranges);
  if (const char* file = Font::file()) fonts.AddFontFromFileTTF(file, kFontSize, nullptr, ranges.Data);
  unsigned char* bytes = nullptr;
  int width = 0, height = 0;
  fonts.GetTexDataAsRGBA32(&bytes, &width, &height);
  auto pixels = reinterpret_cast<const Rgba8*>(bytes);
  return Texture::make(width, height, {pixels, pixels + std::ptrdiff_t(width) * height});
}

class Window : public Overlay::Tools {
 public:
  Window() {
    ImGui::CreateContext();
    ImGui::GetStyle().WindowPadding = {0, 0};
    ImGui::GetStyle().FrameBorderSize = 1;
    m_used.AddRanges(ImGui::GetIO().Fonts->GetGlyphRangesDefault());
  }
  ~Window() override { ImGui::DestroyContext(); }

  void step() {
    // `begin` sets this again when a hook makes a widget. If none does, no toolkit frame is open,
    // and `End` and `Render` must not be called.
    m_hasBegun = false;
    Life::overlay();
    if (!m_hasBegun) return;
    ImGui::End();
    ImGui::Render();
  }

  void draw() const {
    // The toolkit keeps its last draw data, so without this check a frame without widgets would
    // show the old ones again.
    if (!m_hasBegun) return;
    const ImDrawData& data = *ImGui::GetDrawData();
    for (const ImDrawList* list : std::span(data.CmdLists, data.CmdListsCount)) draw(*list);
  }

  bool button(const Rect& place, const std::string& caption, const Overlay::Look& look) override {
    Widget widget(*this, place, look, caption);
    return ImGui::Button(caption.c_str(), {place.width, place.height});
  }
  bool textField(const Rect& place, std::string& text, const Overlay::Look& look) override {
    Widget widget(*this, place, look, text);
    ImGui::SetNextItemWidth(place.width);
    ImGui::InputText("##text", &text);
    // This asks about the item made last, so nothing may come between it and `InputText`.
    if (!ImGui::IsItemActive()) return false;
    Input::askForText();
    return true;
  }
  void label(const Rect& place, const std::string& text, const Overlay::Look& look) override {
    Widget widget(*this, place, look, text);
    // The toolkit counts this position from the window's left edge. The window lies at {0, 0}, so
    // the screen position fits as it is.
    ImGui::PushTextWrapPos(place.right());
    ImGui::TextUnformatted(text.c_str());
    ImGui::PopTextWrapPos();
  }
  void scrolledText(const Rect& place, Vec2& scroll, const std::string& text,
                    const Overlay::Look& look) override {
    Widget widget(*this, place, look, text);
    ImGui::BeginChild("text", {place.width, place.height});
    wrap(text);
    // The toolkit itself keeps the scroll position, and the caller is only told of it. It has to
    // be read before `EndChild`, while the child is the current window.
    scroll = {ImGui::GetScrollX(), ImGui::GetScrollY()};
    ImGui::EndChild();
  }
  int buttonList(const Rect& place, const std::vector<std::string>& captions, int chosen,
                 const Overlay::Look& look) override {
    Widget widget(*this, place, look);
    ImGui::PushStyleVar(ImGuiStyleVar_ItemSpacing, ImVec2(0, 0));
    ImGui::PushStyleColor(ImGuiCol_ChildBg, vec(kListColour));
    ImGui::BeginChild("buttons", {place.width, place.height});
    int pressed = -1;
    for (int i = 0; i < std::ssize(captions); ++i) {
      // `Widget` got no text here, so the letters of the captions are collected one by one.
      m_used.AddText(captions[i].c_str());
      // The index keeps buttons with equal captions apart.
      ImGui::PushID(i);
      if (ImGui::Selectable(captions[i].c_str(), i == chosen)) pressed = i;
      ImGui::PopID();
    }
    ImGui::EndChild();
    ImGui::PopStyleColor();
    ImGui::PopStyleVar();
    return pressed;
  }

 private:
  // Each line is a text of its own, because the toolkit skips lines that are not visible.
  static void wrap(std::string_view text) {
    ImGui::PushTextWrapPos(0);
    ImGui::PushStyleVar(ImGuiStyleVar_ItemSpacing, ImVec2(0, 0));
    while (!text.empty()) {
      std::string_view line = takeLine(text);
      ImGui::TextUnformatted(line.data(), line.data() + line.size());
    }
    ImGui::PopStyleVar();
    ImGui::PopTextWrapPos();
  }

  // Sets the place, the font size and the colour while one widget is made.
  struct Widget {
    Widget(Window& window, const Rect& place, const Overlay::Look& look, const std::string& text = "") {
      // Comes first, because the calls below need an open toolkit frame and a current window.
      window.begin();
      window.m_used.AddText(text.c_str());
      ImGui::SetCursorScreenPos({place.x, place.y});
      // The toolkit knows a widget by its id. The place is part of it, so equal captions at
      // different places, or the fixed names "##text" and "buttons", do not clash.
      ImGui::PushID(int(place.x)), ImGui::PushID(int(place.y));
      ImGui::SetWindowFontScale(float(look.fontSize) / kFontSize);
      ImGui::PushStyleColor(ImGuiCol_Text, vec(look.colour));
    }
    ~Widget() {
      // Has to take back exactly what the constructor pushed: one colour and two ids. The widget
      // methods keep their `Widget` until they return, so this comes after the toolkit's own
      // calls.
      ImGui::PopStyleColor();
      ImGui::PopID(), ImGui::PopID();
    }
  };

  // All widgets are in one invisible window that is as large as the screen.
  void begin() {
    if (std::exchange(m_hasBegun, true)) return;
    ImGuiIO& io = ImGui::GetIO();
    // The atlas may only change between toolkit frames, hence before `NewFrame`. At first
    // `m_painted` is empty and differs, so the atlas exists when `NewFrame` needs it.
    if (!std::ranges::equal(m_used.UsedChars, m_painted)) {
      m_painted = m_used.UsedChars;
      m_letters = paint(m_used);
    }
    // Keeps the toolkit from writing a settings file.
    io.IniFilename = nullptr;
    // Promises that `draw` heeds `VtxOffset`, which lets one list hold more corners than 16-bit
    // indices can reach.
    io.BackendFlags |= ImGuiBackendFlags_RendererHasVtxOffset;
    io.DisplaySize = vec(Screen::pixels);
    // The toolkit demands a time above zero.
    io.DeltaTime = std::max(Clock::realDelta(), 0.001f);
    Vec2 pointer = Input::pointerPosition();
    // The toolkit counts y downwards, the input upwards: on a screen 1080 high, 1000 becomes 80.
    io.MousePos = {pointer.x, Screen::pixels.y - pointer.y};
    io.MouseDown[0] = Input::isPointerDown();
    io.KeyMap[ImGuiKey_Backspace] = kBackspace;
    io.KeysDown[kBackspace] = Input::isHeld(kBackspace);
    io.AddInputCharactersUTF8(Input::typedText().c_str());
    ImGui::NewFrame();
    ImGui::SetNextWindowPos({0, 0});
    ImGui::SetNextWindowSize(io.DisplaySize);
    ImGui::Begin("overlay", nullptr,
                 ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoBackground | ImGuiWindowFlags_NoMove |
                     ImGuiWindowFlags_NoSavedSettings);
  }

  void draw(const ImDrawList& list) const {
    std::vector<Graphics::FlatVertex> corners;
    for (const ImDrawVert& corner : list.VtxBuffer)
      corners.push_back(
          {{corner.pos.x, corner.pos.y, 0}, {corner.uv.x, corner.uv.y}, std::bit_cast<Rgba8>(corner.col)});
    for (const ImDrawCmd& part : list.CmdBuffer) {
      const ImVec4& clip = part.ClipRect;  // left, upper, right and lower edge
      // The indices of a part count from its `VtxOffset`, not from the start of the list.
      std::span known = std::span(corners).subspan(part.VtxOffset);
      // The clip area is turned over as well, as it is given by its lower left corner. On a screen
      // 1080 high, upper edge 100 and lower edge 300 give y 780 and height 200.
      Graphics::drawFlat(
          Graphics::pixelView(), m_letters, known.first(std::min(known.size(), kMostCorners)),
          std::span(list.IdxBuffer.Data + part.IdxOffset, part.ElemCount), nullptr,
          Graphics::Clip{
              int(clip.x), int(Screen::pixels.y - clip.w), int(clip.z - clip.x), int(clip.w - clip.y)});
    }
  }

  ImFontGlyphRangesBuilder m_used;  // letters of all texts so far; a new one is painted before the next frame
  ImVector<ImU32> m_painted;        // those of `m_letters`
  Asset<Texture> m_letters;
  bool m_hasBegun = false;  // in this frame
};

Window* window = nullptr;

}  // namespace

void OverlayWindow::open() {
  if (!Graphics::isDrawing()) return;
  auto tools = std::make_unique<Window>();
  // `Overlay` owns the window from the next line on; this pointer only borrows it.
  window = tools.get();
  Overlay::use(std::move(tools));
  Graphics::setOverlayPass([] { window->draw(); });
}

void OverlayWindow::step() {
  if (window) window->step();
}

void OverlayWindow::close() {
  // The pass uses `window` without a check, so it has to go before `Overlay` destroys the window.
  Graphics::setOverlayPass(nullptr);
  Overlay::use(nullptr);
  window = nullptr;
}
