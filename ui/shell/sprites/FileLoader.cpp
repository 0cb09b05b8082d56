/*
 * Brings pictures to images and callbacks, from a file on the device if it can be read and
 * otherwise by download. Whoever asks is entered in `m_waiting` first, and requests for the same
 * address share one running routine. After a failure the entry stays, so the next request starts a
 * new attempt that serves the earlier ones, too.
 */
#include "ui/shell/sprites/FileLoader.h"

#include "engine/base/Console.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"

const Class FileLoader::description = Class::of<FileLoader>("FileLoader");

namespace {

// An address contains slashes, so its hash serves as the file name.
std::string fileOf(const std::string& url) {
  return fmt::format("ImageCache/{}", hashOf(url));
}

// None when it cannot be shown.
std::shared_ptr<Texture> decoded(const std::string& url, const std::string& bytes) {
  try {
    return Texture::decode(bytes);
  } catch (const std::exception& error) {
    Console::warning("the picture {} cannot be read: {}", url, error.what());
    return nullptr;
  }
}

std::shared_ptr<Texture> readKept(const std::string& url) {
  std::optional<std::string> bytes = Files::read(fileOf(url));
  if (!bytes) return nullptr;
  auto picture = decoded(url, *bytes);
  // A file that cannot be decoded would fail each time; once it is removed, load() downloads the
  // picture anew.
  if (!picture) Files::remove(fileOf(url));
  return picture;
}

void keep(const std::string& url, const Texture& picture) {
  guarded("keeping a picture", nullptr, [&] { Files::write(fileOf(url), picture.encodePng()); });
}

}  // namespace

FileLoader& FileLoader::instance() {
  return s_instance ? *s_instance : Object::create("FileLoader").add<FileLoader>();
}

void FileLoader::onCreated() {
  s_instance = this;
  object().keepAcrossScenes();
}

void FileLoader::loadAsyncImage(const std::string& url, const Ref<Image>& _imgTexture) {
  m_waiting[url].textureList.push_back(_imgTexture);
  request(url);
}

void FileLoader::loadAsyncImage(const std::string& url, const LoadImgCallback& _callback) {
  m_waiting[url].methodList.push_back(_callback);
  request(url);
}

void FileLoader::request(const std::string& url) {
  if (!m_waiting[url].loading.isRunning()) m_waiting[url].loading = load(url);
}

// `url` is taken by value because the routine goes on after the caller's string may be gone.
Routine FileLoader::load(std::string url) {
  // Even a kept picture is delivered a frame later, after request() has stored the routine in its
  // entry.
  co_await nextFrame();
  std::shared_ptr<Texture> picture = readKept(url);
  if (!picture) {
    auto answer = Http::get(url);
    co_await answer;
    if (!answer->error.empty())
      co_return Console::warning("the picture {} did not arrive: {}", url, answer->error);
    picture = decoded(url, answer->body);
    if (picture) keep(url, *picture);
  }
  if (picture) deliver(url, picture);
}

void FileLoader::deliver(const std::string& url, const Asset<Texture>& picture) {
  // The entry leaves the map before callbacks run, so one that asks for the same address again
  // starts a new entry.
  Waiting waiting = std::move(m_waiting.extract(url).mapped());
  auto sprite = std::make_shared<Sprite>(picture);
  // An image may have gone while the picture was loading.
  for (const Ref<Image>& image : waiting.textureList)
    if (image) image->setSprite(sprite);
  for (const LoadImgCallback& callback : waiting.methodList) callback(picture);
}
